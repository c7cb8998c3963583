using Zendria.Client.Customization;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.Metagame;
using Zendria.Core.Customization;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>Shows how parts of a kit or crest would look: on one of the user's own players, or on his crest. Only a wide window has room for it.</summary>
internal sealed class FittingRoom
{
    private const float PlayerSize = 900, PlayerRise = -24, CrestSize = 560;

    private readonly Image _player;
    private readonly CrestDisplay _crest;

    // Whoever belongs to no team any more isn't photographed.
    private UserTeam? _team;
    private VorizaItem[] _parts = [];

    public FittingRoom(SceneObject ground)
    {
        _player = ground.AddImage("Player", null).At(Anchor.Bottom, 0, PlayerRise, PlayerSize, PlayerSize);
        _crest = ground.AddCrest("Crest", hiRes: true).Centered(Anchor.Center, 0, 0, CrestSize, CrestSize);
        ground.WhenTurned(_ => Dress());
    }

    public void Show(params IEnumerable<VorizaItem> parts)
    {
        _parts = [.. parts];
        Dress();
    }

    // Only where it is seen: it wants a photograph.
    private void Dress()
    {
        if (_parts.Length == 0 || !_player.App.Graphics.IsWide || IUserSession.Current?.TeamManager is not { } own) return;
        _team = new UserTeam(own.Team.Rules, own.Team.SerializeToJSON());
        foreach (var part in _parts) Wear(part.Meta("switchableType"), part.Meta("tag"));
        var isCrest = _parts.Any(static part => part.CategoryId.StartsWith("team-crest", StringComparison.Ordinal));
        _crest.Object.SetActive(isCrest);
        _player.Object.SetActive(!isCrest);
        if (isCrest) _crest.CrestData = _team.Customization;
        else if (_team.GetPlayer(own.DefaultFormation?.GetPlayerPosition(0)?.Player?.TeamID ?? 0) is { } player) _player.ShowJoy(player, Gesture.Wave);
    }

    private void Wear(string? type, string? tag)
    {
        if (CustomizationManager.Instance?.getResourceNode(type ?? "", tag ?? "") is not { } design) return;
        foreach (var slot in _team?.Customization?.Slots ?? [])
            if (slot.SwitchableType == type) slot.ChosenNode = design;
    }
}
