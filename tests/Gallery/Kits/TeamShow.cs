/*
 * Hands the players of one team to the figures in order and gives the crest the same look. It
 * begins with team 6, and Next brings a random one. Zip stops at the shorter list, so spare
 * figures keep what they wear.
 */
using Zendria.Client.Customization;
using Zendria.Client.Figures;

namespace Zendria.Gallery.Kits;

/// <summary>Dresses the figures as a chosen team, then as random ones.</summary>
internal sealed class TeamShow : Component
{
    public CrestDisplay? Crest { get; set; }

    public IReadOnlyList<KitFigure> Figures { get; set; } = [];

    public void Next() => Show(RandomTeam.Create());

    protected override void OnFirstFrame() => Show(RandomTeam.Create(6));

    private void Show(UserTeam team)
    {
        Crest?.CrestData = team.Customization;
        foreach (var (figure, player) in Figures.Zip(team.Players)) figure.Wear(player, team);
    }
}
