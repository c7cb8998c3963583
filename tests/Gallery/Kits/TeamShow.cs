using Zendria.Client.Customization;
using Zendria.Engine.Scenes;

namespace Zendria.Gallery.Kits;

/// <summary>Dresses the figures as one random team after the other.</summary>
internal sealed class TeamShow : Component
{
    public CrestDisplay? Crest { get; set; }

    public IReadOnlyList<KitFigure> Figures { get; set; } = [];

    public void Next()
    {
        var team = RandomTeam.Create();
        Crest?.CrestData = team.Customization;
        foreach (var (figure, player) in Figures.Zip(team.Players)) figure.Wear(player, team);
    }

    protected override void OnFirstFrame() => Next();
}
