using System.Collections;
using Zendria.Client.Backend;

namespace Zendria.Client.FrontEnd.Boot;

public static class LoadingTasks
{
    /// <summary>Waits for a part of the session.</summary>
    public abstract class ClientReady(string part, Func<MasterClient, bool> isReady) : LoadingPanel.LoadingTask("Client|" + part, 1)
    {
        protected sealed override IEnumerator InternalExecute()
        {
            while (StaticData.masterClient is not { } session || !isReady(session))
            {
                if (abortSignal) yield break;
                yield return null;
            }
        }
    }

    public sealed class MatchesReady() : ClientReady("Matches", static session => session.IsMatchesReady);

    public sealed class InventoryReady() : ClientReady("Inventory", static session => session.IsInventoryReady);

    /// <summary>Nobody is shown a button for a new match who still has one.</summary>
    public sealed class MatchSought() : ClientReady("Match", static session => !session.IsLookingForMatch);

    /// <summary>Takes away what the phone still shows of an earlier day.</summary>
    public sealed class ClearNotifications() : LoadingPanel.LoadingTask("ClearNotifications", 1)
    {
        protected override IEnumerator InternalExecute()
        {
            GameApp.Current.Platform.Notifications.ClearShown();
            if (!abortSignal) yield return null;
        }
    }

    /// <summary>Lets a screen get ready while nobody sees it.</summary>
    public sealed class PrepPanel(ManagedPanel panel, bool coldBoot) : LoadingPanel.LoadingTask("Panel|" + panel.Tab.tabName, 1)
    {
        protected override IEnumerator InternalExecute()
        {
            panel.Object.SetActive(true);
            yield return null;
            panel.Tell(screen => screen.Initialize(initial: true, coldBoot));
            yield return null;
            panel.Object.SetActive(false);
        }
    }
}
