/*
 * Signs the user in with the phone's games account during a log-in. LoginWithGPG waits for the
 * answer, and TakeGamesAccount leaves the credential in the fields that LogIn reads next. With no
 * app, no account service or a refusal the token stays empty, and LogIn goes on as guest.
 */
using System.Collections;
using Zendria.Client.Backend;
using Zendria.Engine.Platform;

namespace Zendria.Client.FrontEnd.Boot;

public sealed partial class BootPanel
{
    private const string GamesApp = "com.google.android.play.games";
    private const float SocialPatience = 10;

    /// <summary>Whether the phone has the app that its games accounts belong to.</summary>
    public static bool IsGooglePlayGamesAvailable() => GameApp.Current.Platform.IsAppInstalled(GamesApp);

    /// <summary>Waits as long as the user takes. If that is too long, the next start doesn't ask him.</summary>
    private IEnumerator LoginWithGPG()
    {
        if (!IsGooglePlayGamesAvailable()) yield break;
        StaticData.initSocial();
        if (!App.Platform.GamesAccount.IsAvailable) yield break;
        yield return null;
        var answered = false;
        App.Platform.GamesAccount.SignIn(user =>
        {
            answered = true;
            TakeGamesAccount(user);
        });
        var start = App.Clock.RealTime;
        while (!answered)
        {
            // The setting is checked too, so this is written and logged only once. The wait goes
            // on, and if a late answer brings a token, LogInExternally clears the setting again.
            if (App.Clock.RealTime - start > SocialPatience && !Settings["auth.skip-social"].AsBool)
            {
                EngineLog.Warning("Social login is taking too long, remembering to skip it next time");
                Settings["auth.skip-social"].AsBool = true;
                Settings.Save();
            }
            yield return null;
        }
    }

    private void TakeGamesAccount(SignedInUser? user)
    {
        // A refusal only gets logged, since the guest log-in follows anyway.
        if (user is null) EngineLog.Error("The games account didn't let us in.");
        else (_authToken, _authType) = (user.Credential, MasterClient.ExternalAuthType.GooglePlayGames);
    }
}
