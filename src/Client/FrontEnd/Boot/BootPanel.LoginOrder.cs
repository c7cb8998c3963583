/*
 * Decides how the user gets into the game and opens the session for it. LogIn tries the ways in a
 * fixed order: saved tokens first, then the games account on a phone, then a guest. Where a saved
 * login belongs to another computer or server, it asks the user and ends, and the dialog's handler
 * goes on. Each way shows the waiting view, calls StartSession and then connects. The result comes
 * later, as an event that HandleMasterClientEvent takes.
 */
using System.Collections;
using Zendria.Client.Backend;
using Zendria.Core.Records;
using Zendria.Engine.Storage;

namespace Zendria.Client.FrontEnd.Boot;

// Who has played here before is recognised. Everybody else becomes a guest, unless the phone knows him.
public sealed partial class BootPanel
{
    /// <summary>
    /// Set by TakeGamesAccount and cleared at each LogIn. The type also tells OnLoginFailure
    /// whether an external log-in has failed.
    /// </summary>
    private string _authToken = "";
    private MasterClient.ExternalAuthType _authType;

    private IEnumerator LogIn(List<VorizaServerInfo> servers)
    {
        // He may have named another one than his tokens are from.
        if (NamedServer.Address is not null) StaticData.selectedServer = servers[0];
        // Has to come before the checks of the saved login, or they would still find the user.
        if (CheckFileFlag(DebugFlag.FORGET_USER))
        {
            SavedLogin.FactoryReset();
            EngineLog.Error("FORGET_USER set, user forgotten, now don't forget to remove the flag!");
        }
        (_authToken, _authType) = ("", MasterClient.ExternalAuthType.Unknown);
        if (SavedLogin.IsOfOtherComputer)
        {
            OfferNewTeam(LocMan.Get("BOOT_LOGIN_ELSEWHERE"));
            yield break;
        }
        // Asked before the tokens are used, because the user must first agree that this server may
        // have them.
        if (SavedLogin.FindMoved() is { } moved)
        {
            AskWhetherMoved(moved);
            yield break;
        }
        if (ReadTokens() is { } tokens)
        {
            yield return LogInWithTokens(tokens);
            yield break;
        }
        // Keeps a server that is already selected, such as the named one from above.
        StaticData.selectedServer ??= ChooseServer(servers, UIManager.Branch);
        // Without a login form in this UI the flag has no effect, and the usual order goes on.
        if (CheckFileFlag(DebugFlag.OLD_LOGIN) && UIManager.HasPanel(LoginForm))
        {
            EngineLog.Info("OLD_LOGIN override, going to regular login form");
            UIManager.SwitchToPanel(LoginForm);
            yield break;
        }
        if (SavedLogin.IsOfOtherServer)
        {
            AskWhetherToBeginAnew(LocMan.Format("BOOT_SERVER_OTHER", NamedServer.Name));
            yield break;
        }
        // Waits until the games account has answered, as the choice in the next line depends on
        // the token.
        if (App.Platform.IsPhone && !Settings["auth.skip-social"].AsBool) yield return LoginWithGPG();
        yield return _authToken.Length > 0 ? LogInExternally() : LogInAsGuest();
    }

    /// <returns>False when the user isn't known only because his files can't be read now.</returns>
    private bool ReadFiles()
    {
        try
        {
            // Done here so that a locked or forbidden file ends in a message with another try, and
            // not in a new guest.
            SavedLogin.Prepare();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Exception(failure);
            OnFailure(RefusalCode.Of(SafeFile.IsInUse(failure) ? BackendFault.InUse : BackendFault.NoAccess));
            return false;
        }
    }

    private IEnumerator LogInWithTokens(IReadOnlyDictionary<string, string> tokens)
    {
        EngineLog.Info("Starting saved tokens login...");
        yield return ShowWaiting();
        StartSession().ConnectWithSavedTokens(tokens, DeepLink, DeepLinkVendor);
    }

    private IEnumerator LogInExternally()
    {
        EngineLog.Info($"Starting {_authType} login...");
        // The account has just answered, so a skip remembered during a slow sign-in no longer
        // holds.
        Settings["auth.skip-social"].AsBool = false;
        Settings.Save();
        yield return ShowWaiting();
        StartSession().ConnectWithExternalAuthentication(_authType, _authToken, DeepLink, DeepLinkVendor);
    }

    private IEnumerator LogInAsGuest()
    {
        EngineLog.Info("Starting guest login...");
        yield return ShowWaiting();
        StartSession().ConnectAsGuest(DeepLink, DeepLinkVendor);
    }

    private static IReadOnlyDictionary<string, string>? ReadTokens()
    {
        // Null makes LogIn go on to the other ways. The user gets a message only if a login was
        // there and is lost, and not at a first start.
        if (SavedLogin.Read(out var isLost) is not { } tokens)
        {
            if (isLost) UIManager.DialogMgr.ShowMessageBox(LocMan.Get("BOOT_LOGIN_LOST"));
            return null;
        }
        // Tokens can be readable and still be none that the client can use. They count as missing
        // then.
        if (MasterClient.CanUseLoginTokens(tokens))
        {
            EngineLog.Info("Master client has saved authentication!");
            return tokens;
        }
        EngineLog.Warning("Master client doesn't recognize saved auth data");
        return null;
    }

    private static string DeepLink => UIManager.instance?.DeepLinkToken ?? "";

    private static string DeepLinkVendor => UIManager.instance?.DeepLinkVendor ?? "";

    /// <summary>For the chosen server, in place of the last one.</summary>
    internal static MasterClient StartSession()
    {
        // The old session is stopped before its place is taken. Callers connect only after this
        // returns, when events, cloud token and start name are set.
        StaticData.masterClient?.Stop();
        var session = StaticData.ConstructMasterClient();
        StaticData.RegisterMasterClientEvents();
        session.CloudToken = UIManager.CloudToken;
        session.Start = StartNames.Current.Begin();
        return session;
    }

    private IEnumerator ShowWaiting()
    {
        // The server's name is shown only to a player who has named one himself.
        View.ShowConnecting(NamedServer.Address is null ? null : StaticData.selectedServer?.displayName);
        // One frame's pause lets the view appear before connecting begins.
        yield return null;
    }
}
