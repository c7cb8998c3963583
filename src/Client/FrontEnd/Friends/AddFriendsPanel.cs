/*
 * Runs the search for users: the view's text field calls OnSearch, the session sends the term, and
 * the reply either fills the list or opens a message. The hint, the empty sign and the list share
 * one place, so the code checks the others before it shows the hint.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Metagame;
using Zendria.Core.Records.People;

namespace Zendria.Client.FrontEnd.Friends;

/// <summary>Finds users by their names.</summary>
public sealed class AddFriendsPanel : PushedPanel
{
    public InputField txtTerm => View.Term;

    public Shutter emptyPanel => View.Empty;

    public SimpleUserList resultsList => View.Results;

    private AddFriendsView View => field ??= new(Object, OnSearch);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        // Starts afresh only when coming from the friends list; on any other way in, the term
        // stays as it was.
        if (UIManager.StackPreviousPanelName == "friends")
        {
            txtTerm.ClearText(sound: false);
            emptyPanel.InstantHide();
        }
        View.HintText.Text = LocMan.Format("ADD_FRIENDS_INVITATION", IUserSession.Current?.MyAccount?.Name ?? "");
        if (resultsList.Count == 0 && !emptyPanel.IsOpen) View.Hint.InstantShow();
    }

    public override void FullyShown()
    {
        // With results on show, the field is left alone.
        if (resultsList.Count == 0) txtTerm.KeepTyping();
    }

    private static DialogManager Dialogs => UIManager.DialogMgr;

    public void OnSearch()
    {
        // Blanks alone count as an empty term and are never sent.
        var term = txtTerm.Text.Trim();
        if (term.Length == 0)
        {
            Dialogs.ShowMessageBox(LocMan.Get("ADD_FRIENDS_EMPTY_TERM"));
            return;
        }
        // Without a session nothing is awaited either.
        IUserSession.Current?.SearchFriends(term, Dialogs.AwaitReply(LocMan.Get("ADD_FRIENDS_SEARCHING"), response =>
        {
            // A successful reply without a list of users is shown as no results.
            if (response.success) Show(response.responseData as IEnumerable<SimpleUser> ?? []);
            else Dialogs.ShowMessageBox($"{LocMan.Get("ADD_FRIENDS_SEARCH_ERROR")}\n{response.Reason}");
        }));
    }

    protected override void InternalAwake() => View.Back.Clicked += OnBack;

    private void Show(IEnumerable<SimpleUser> users)
    {
        View.Hint.InstantHide();
        resultsList.Set(users);
        // A name is often found only once a letter is put right.
        txtTerm.KeepTyping();
    }
}
