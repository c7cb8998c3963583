/*
 * Searches for users by a typed term. OnSearch trims the term, puts up a spinner box and asks the
 * session; the reply either replaces the results or brings up an error message. Until there are
 * results, a hint takes their place.
 */
using Zendria.Client.Backend;
using Zendria.Client.Metagame;
using Zendria.Core.Records;

namespace Zendria.Client.FrontEnd.Social.Search;

/// <summary>Finds users by their names.</summary>
public sealed class AddFriendsPanel : PushedPanel
{
    public InputField txtTerm => View.Term;

    public Shutter emptyPanel => View.Empty;

    public SimpleUserList resultsList => View.Results;

    private AddFriendsView View => field ??= new(Object, OnSearch);

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        // Only coming from the friends panel clears the term; on any other way in, it is kept.
        if (UIManager.StackPreviousPanelName == "friends")
        {
            txtTerm.ClearText(sound: false);
            emptyPanel.InstantHide();
        }
        if (resultsList.Count == 0 && !emptyPanel.IsOpen) View.Hint.InstantShow();
    }

    public void OnSearch()
    {
        var dialogs = UIManager.DialogMgr;
        var term = txtTerm.Text.Trim();
        if (term.Length == 0)
        {
            dialogs.ShowMessageBox(LocMan.Get("ADD_FRIENDS_EMPTY_TERM"));
            return;
        }
        var waiting = dialogs.ShowSpinnerBox(LocMan.Get("ADD_FRIENDS_SEARCHING"));
        IUserSession.Current?.SearchFriends(term, response =>
        {
            // Comes before the outcome is checked, so that the spinner goes away after a failure
            // too.
            dialogs.CancelDialog(waiting);
            // A successful reply without a list of users counts as no results.
            if (response.success) Show(response.responseData as IEnumerable<SimpleUser> ?? []);
            else dialogs.ShowMessageBox($"{LocMan.Get("ADD_FRIENDS_SEARCH_ERROR")}\n{response.message}");
        });
    }

    protected override void InternalAwake() => View.Back.Clicked += OnBack;

    private void Show(IEnumerable<SimpleUser> users)
    {
        View.Hint.InstantHide();
        resultsList.Set(users);
    }
}
