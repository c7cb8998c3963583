/*
 * Handles the footer of the friendly screen, where a phone user can connect a social account,
 * invite from it or share the store page. CheckFacebookButton sets the texts by platform and by
 * link state; the main part of the class calls it before the screen is shown and after an account
 * was linked. Both click handlers are attached in InternalAwake.
 */
namespace Zendria.Client.FrontEnd.Friends;

// On a phone, friends who don't play yet can be brought in.
public sealed partial class FriendlyPanel
{
    public Label lblEmptyMessage => View.EmptyMessage;

    public SceneObject footer => View.Footer;

    public Label lblFacebook => View.FacebookText;

    public Button btnShare => View.Share;

    private FacebookManager FacebookMgr => field ??= Object.AddComponent<FacebookManager>();

    /// <summary>
    /// A missing session or account counts as not linked, so the button then offers to connect.
    /// </summary>
    private static bool IsLinked => Session?.MyAccount is { LinkedWithFacebook: true };

    public void CheckFacebookButton()
    {
        footer.SetActive(App.Platform.IsPhone);
        // Without a phone there is no footer, and the message for an empty list mustn't speak of
        // the social account.
        if (!App.Platform.IsPhone)
        {
            lblEmptyMessage.Text = LocMan.Get("FRIENDS_EMPTY");
            return;
        }
        lblFacebook.Text = LocMan.Get(IsLinked ? "FRIENDLY_FB_INVITE" : "FRIENDLY_FB_CONNECT");
        lblEmptyMessage.Text = LocMan.Get(IsLinked ? "FRIENDS_EMPTY_W_FB" : "FRIENDS_EMPTY_NO_FB");
        btnShare.Interactable = true;
    }

    public void OnFacebookClick()
    {
        EngineLog.Info($"LinkedWithFacebook = {IsLinked}");
        if (IsLinked) FacebookMgr.DoFacebookInvite();
        else FacebookMgr.DoFacebookConnect();
    }

    public void OnShare()
    {
        // The box is kept in a variable because CancelDialog needs it to close this very one after
        // the share call returns.
        var waiting = UIManager.DialogMgr.ShowSpinnerBox(LocMan.Get("GENERIC_PLEASE_WAIT_3DOTS"));
        EngineLog.Info("!!! APP REQUEST START !!!");
        var message = $"Click this link to download this AWESOME game!\n{UIManager.StorePage}";
        EngineLog.Info(message);
        App.Platform.ShareSheet.Share("Share Via", LocMan.Get("GAME_NAME"), message);
        EngineLog.Info("!!! APP REQUEST END !!!");
        UIManager.DialogMgr.CancelDialog(waiting);
    }
}
