/*
 * Gives the member picker a page for each of its three kinds. The templates fix the kind, and the
 * pages for adding and removing hand on their `roomID`, which a new chat does not have yet.
 */
import { Component, input } from '@angular/core';
import { MemberPickerComponent } from './member-picker';

@Component({
  selector: 'page-select-group-member',
  imports: [MemberPickerComponent],
  template: '<member-picker kind="select" />',
})
export class SelectGroupMemberPage {}

@Component({
  selector: 'page-add-group-member',
  imports: [MemberPickerComponent],
  template: '<member-picker kind="add" [roomID]="roomID()" />',
})
export class AddGroupMemberPage {
  readonly roomID = input('');
}

@Component({
  selector: 'page-del-group-member',
  imports: [MemberPickerComponent],
  template: '<member-picker kind="remove" [roomID]="roomID()" />',
})
export class DelGroupMemberPage {
  readonly roomID = input('');
}
