/*
 * Runs the Facebook button and makes the links that invite others. The button's caption and its
 * action both depend on IsLinked, so a press does what the caption says. Both kinds of link start
 * from CreateDynamicLinkComponents, which takes the current user's ID: the short one comes from
 * the platform's link service, the long one is put together locally.
 */
using Zendria.Engine.Platform;

namespace Zendria.Client.FrontEnd.Home;

// Friends from a social network, and links that bring new ones.
public sealed partial class PlayPanel
{
    /// <summary>
    /// Added to the panel's object on first use and then kept, so further presses don't add a
    /// second one.
    /// </summary>
    private FacebookManager FacebookMgr => field ??= Object.AddComponent<FacebookManager>();

    /// <summary>
    /// Also false while there is no account, and then the button offers to connect.
    /// </summary>
    private static bool IsLinked => Session.MyAccount is { LinkedWithFacebook: true };

    /// <summary>
    /// Reads the state only when called, so it has to run again after the account was linked for
    /// the caption to change.
    /// </summary>
    public void CheckFacebookButton()
    {
        var isPhone = App.Platform.IsPhone;
        View.Facebook.Interactable = isPhone;
        View.FacebookText.Text = LocMan.Get(isPhone && IsLinked ? "FRIENDLY_FB_INVITE" : "FRIENDLY_FB_CONNECT");
        // Elsewhere it would only take room.
        View.Facebook.Object.SetActive(isPhone);
    }

    public void OnFacebook()
    {
        EngineLog.Info($"Connected with Facebook: {IsLinked}");
        if (IsLinked) FacebookMgr.DoFacebookInvite();
        else FacebookMgr.DoFacebookConnect();
    }

    public static InviteLink CreateDynamicLinkComponents() => new(Session.UserID);

    /// <summary>The short link is logged, too. Fails when there is no service that makes one.</summary>
    public async Task<ShortLink> CreateAndDisplayShortLinkAsync(bool guessable = false)
    {
        // Both handlers log and throw again, so the caller still has to deal with the failure.
        // Cancellation is caught first, or the general handler would report it as an ordinary
        // failure.
        try
        {
            var link = await App.Platform.Links.Shorten(CreateDynamicLinkComponents().DeepLink, guessable);
            EngineLog.Info($"Generated short link {link.Address}");
            if (link.Warnings.Count > 0) EngineLog.Info("Warnings:" + string.Concat(link.Warnings.Select(static warning => $"\n  {warning}")));
            return link;
        }
        catch (OperationCanceledException)
        {
            EngineLog.Error("Short link creation canceled");
            throw;
        }
        catch (Exception failure)
        {
            EngineLog.Error($"Short link creation failed {failure.Message}");
            throw;
        }
    }

    /// <returns>The plain link.</returns>
    public static Uri CreateAndDisplayLongLink()
    {
        var invitation = CreateDynamicLinkComponents();
        EngineLog.Info($"Long dynamic link: {invitation.Link}");
        EngineLog.Info($"Long dynamic link: {invitation.DeepLink}");
        return invitation.Link;
    }
}
