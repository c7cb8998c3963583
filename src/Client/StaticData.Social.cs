/*
 * Signs the player in through the platform's games account or its social network, and holds the
 * outcome in static properties. socialAuthenticate chooses the way by the service type; the
 * platform then hands a user, or null, to a callback. The callback stores what that user brings
 * and ends in Finish, which sets the result flags. Callers read the outcome from those flags, as
 * no event or return value carries it.
 */
using Zendria.Client.Backend;
using Zendria.Engine.Platform;

namespace Zendria.Client;

// Signing in with an account of the phone or of a social network. Whoever asks for it watches the flags, with a limit of his own.
public static partial class StaticData
{
    public static bool SocialActive { get; private set; }

    /// <summary>
    /// Finish sets this and SocialAuthFailed to opposite values. Both are false before the first
    /// result, and again once SignInToNetwork clears them.
    /// </summary>
    public static bool SocialAuthenticated { get; private set; }

    public static bool SocialAuthFailed { get; private set; }

    public static string Username { get; private set; } = "";

    public static string EMail { get; private set; } = "";

    public static string AvatarURL { get; private set; } = "";

    /// <summary>The credential of the last sign-in.</summary>
    public static string AuthAccessToken { get; private set; } = "";

    private static PlatformServices Platform => GameApp.Current.Platform;

    public static void initSocial()
    {
        EngineLog.Info("Activating the games service...");
        if (Platform.GamesAccount.IsAvailable) SocialActive = true;
        EngineLog.Info(Platform.GamesAccount.IsAvailable ? "The games service is active." : "There is no games service.");
    }

    /// <returns>Whether there is such a sign-in.</returns>
    public static bool socialAuthenticate(MasterClient.ExternalAuthType serviceType)
    {
        if (serviceType == MasterClient.ExternalAuthType.Facebook) SignInToNetwork();
        else if (serviceType == MasterClient.ExternalAuthType.GooglePlayGames) SignInToGamesAccount();
        else return false;
        // This says only that the type is known. Without a social network it is still true, though
        // SocialAuthFailed is already set.
        return true;
    }

    private static void SignInToNetwork()
    {
        (SocialAuthenticated, SocialAuthFailed) = (false, false);
        if (!Platform.SocialNetwork.IsAvailable)
        {
            EngineLog.Error("Failed to Initialize the Facebook SDK");
            SocialAuthFailed = true;
            return;
        }
        Platform.SocialNetwork.SignIn(static user =>
        {
            if (user == null) EngineLog.Error("User cancelled login");
            else
            {
                EngineLog.Info("Got FB Access Token!");
                // Stored before Finish, so whoever sees SocialAuthenticated finds the credential
                // in place. Username, EMail and AvatarURL keep their former values here.
                AuthAccessToken = user.Credential;
            }
            Finish(user != null);
        });
    }

    private static void SignInToGamesAccount()
    {
        EngineLog.Info("Trying to authenticate...");
        Platform.GamesAccount.SignIn(static user =>
        {
            EngineLog.Info($"{user != null}");
            if (user != null)
            {
                Username = user.Name;
                AvatarURL = user.AvatarAddress;
                EMail = user.MailAddress;
                AuthAccessToken = user.Credential;
            }
            Finish(user != null);
        });
    }

    private static void Finish(bool signedIn)
    {
        (SocialAuthenticated, SocialAuthFailed) = (signedIn, !signedIn);
        // A failed sign-in leaves SocialActive as it was: true stays true if initSocial found a
        // games service.
        SocialActive |= signedIn;
    }
}
