/*
 * Lays out the parts of a small player card on a panel that its user has made, and leaves them
 * empty. Whoever builds one, such as PlayerPortraitController, fills in the portrait, type,
 * power-up and name for each player.
 */
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Team;

/// <summary>What all small pictures of players share: his head before beams of light, his kind, power-up and name.</summary>
internal sealed class PlayerCardFace
{
    public static readonly PanelStyle Frame = new(20, Theme.Colors.Snow, Theme.Colors.Snow) { Border = 4, BorderColor = Theme.Colors.Ink, Shadow = 5 };

    private static readonly PanelStyle s_name = new(10, Theme.Colors.Night, Theme.Colors.Ink);
    private static readonly PanelStyle s_type = new(12, Color.White, Color.White) { Border = 3, BorderColor = Theme.Colors.Ink };

    public readonly RawImage Ground;
    public readonly Image Portrait;
    public readonly Panel TypeBand;
    public readonly Label Type;
    public readonly SceneObject Powerup;
    public readonly Image PowerupIcon;
    public readonly Label Name;

    public PlayerCardFace(SceneObject card)
    {
        Ground = PortraitGround.Add(card).Fill(8, 44, 8, 8);
        // The negative insets let the head stick out 6 on both sides of the ground, which lies 8
        // inside the card: 2 remain to the edge.
        Portrait = Ground.Object.AddImage("Player", null).Fill(-6, 0, -6, 8);
        TypeBand = card.AddPanel("Type", s_type).At(Anchor.TopLeft, -5, 5, 54, 32);
        TypeBand.AddGlaze();
        Type = TypeBand.Object.AddLabel("Symbol", "", Theme.Texts.Caption with { Size = 19 }).Fill(2, 2, 2, 2);
        Powerup = card.AddGroup("Power-up").At(Anchor.TopRight, 6, 6, 48, 48);
        PowerupIcon = Powerup.AddImage("Icon", null);
        // The plate reaches from 8 to 42 above the lower edge, just below the ground, which starts
        // at 44.
        var plate = card.AddPanel("Name", s_name).Object;
        (plate.Rect.AnchorMax, plate.Rect.OffsetMin, plate.Rect.OffsetMax) = (Anchor.BottomRight, new Vector2(6, 8), new Vector2(-6, 42));
        Name = plate.AddLabel("Text", "", Theme.Texts.Caption with { Size = 20, Smallest = 12 }).Fill(1, 0, 1, 0);
        // A long name stays on one line and shrinks from 20 down to 12.
        Name.Wraps = false;
    }
}
