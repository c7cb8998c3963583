using Zendria.Client.Backend;

namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    /// <summary>Keeps what the next start needs to log in again.</summary>
    /// <param name="info">None for what the present session holds.</param>
    public static void SaveLoginInfo(IReadOnlyDictionary<string, string>? info)
    {
        var session = StaticData.masterClient;
        if ((info ?? session?.StoredLoginInfo) is not { } known)
        {
            EngineLog.Error("SaveLoginInfo triggered, but there's no info to save!");
            return;
        }
        SavedLogin.Write(known, session?.MyAccount?.Guest ?? false, StaticData.selectedServer);
        EngineLog.Info("Master client login info saved!");
    }

    /// <summary>Works off what the session has reported, in its order.</summary>
    private static void RouteEvents()
    {
        while (StaticData.PollMasterClientEvent() is { } args)
            if (args.type == MasterClient.ClientEventType.SaveLoginInfo) SaveLoginInfo(args.data as IReadOnlyDictionary<string, string>);
    }
}
