using System.Collections;
using Zendria.Client.Backend;

namespace Zendria.Client.FrontEnd.Boot;

// A server that the player has named may be away for a while, or say that it has moved.
public sealed partial class BootPanel
{
    private const float SecondsBetweenCalls = 5;

    /// <summary>Goes on by itself as soon as the server answers.</summary>
    /// <param name="message">What tells the user that it doesn't.</param>
    private IEnumerator WaitForServer(int message)
    {
        do
        {
            yield return Wait.Seconds(SecondsBetweenCalls);
            yield return DownloadServers();
        }
        while (_announcedServers is null);
        UIManager.DialogMgr.CancelDialog(message);
        StartBooting(null);
    }

    /// <summary>Until the user agrees, the server learns nothing that would open his team.</summary>
    private void AskWhetherMoved(IReadOnlyDictionary<string, string> tokens)
    {
        var address = new Uri(SavedLogin.LastAddress.AsString);
        var question = LocMan.Format("BOOT_SERVER_MOVED", NamedServer.NameOf(address), SavedLogin.LastTeam.AsString);
        UIManager.DialogMgr.ShowRiskyQuestion($"{question}\n\n{LocMan.Get("BOOT_SERVER_MOVED_RISK")}", (_, result, _, _) =>
        {
            if (result == DialogManager.DialogResult.Yes)
            {
                _boot = StartRoutine(LogInWithTokens(tokens));
                return;
            }
            AskWhetherToBeginAnew(LocMan.Get("BOOT_SERVER_LAST_CHANCE"));
        });
    }

    /// <summary>With a new team here, nobody is asked any more whether the server has moved: the old one couldn't come along.</summary>
    /// <param name="reason">Why he should think about it.</param>
    private void AskWhetherToBeginAnew(string reason) =>
        UIManager.DialogMgr.ShowRiskyQuestion($"{reason}\n\n{LocMan.Get("BOOT_SERVER_STRANGE")}", BeginAnewHandler);

    // What opens the other team stays saved for its old address.
    private void BeginAnewHandler(int dialogID, DialogManager.DialogResult result, object? forwardedData, object? resultData)
    {
        if (result == DialogManager.DialogResult.Yes) _boot = StartRoutine(LogInAsGuest());
        else View.ShowRetry();
    }
}
