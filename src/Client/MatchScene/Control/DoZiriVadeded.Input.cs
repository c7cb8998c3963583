using Zendria.Client.MatchScene.Control.Planning;
using Zendria.Client.MatchScene.Visuals;
using Zendria.Core.Model;

namespace Zendria.Client.MatchScene.Control;

// What the player's taps do.
public sealed partial class DoZiriVadeded : DuRariRororado.GameplaySelectionProcessor
{
    public void ProcessPointerDown(PlayerInstance? player, bool tile, int x, int y) { }

    public void ProcessSelection(PlayerInstance? player, bool tile, int x, int y) { }

    public void ProcessHover(PlayerInstance? player) { }

    public void ProcessRightClick() { }

    public void SelectPlayer(PlayerInstance? player) => prevSelectedPlayer = player;

    public void OnNextPlayer() { }

    public void OnPrevPlayer() { }

    public void OnPlayerActionUpdated(PlayerManager? view) => Tell(playerActionUpdated, view);

    public void OnPlayerSelectionChange(PlayerManager? view) => Tell(playerSelectionChanged, view);

    public void OnPlayerHoverChange(PlayerManager? view) => Tell(playerHoverChanged, view);
}
