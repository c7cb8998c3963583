/*
 * Builds a card slot: a button whose face holds four grounds, one for each state, and the texts
 * above them. AddCardSlot fills the properties of CardSlot, which later picks the ground, picture
 * and texts to show. The small helpers make the parts that the grounds have in common. Nothing
 * here follows the state of a pack.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Packs;

public static class CardSlotLayout
{
    private const float PictureSize = 108;

    private static readonly PanelStyle s_empty = Theme.Panels.Tile with { Radius = 24, Border = 3, BorderColor = Theme.Colors.Ink.WithAlpha(0.35f) };
    private static readonly PanelStyle s_full = new ButtonStyle(Theme.Colors.Sky, Theme.Colors.SkyDeep).Face(ControlState.Normal);
    private static readonly PanelStyle s_loading = new ButtonStyle(Color.Lerp(Theme.Colors.Night, Theme.Colors.Sky, 0.2f), Theme.Colors.Night).Face(ControlState.Normal);
    private static readonly PanelStyle s_time = Theme.Panels.Glass with { Radius = 18, Border = 3, Shadow = 3 };
    private static readonly PanelStyle s_ready = Theme.Buttons.Prize.Face(ControlState.Normal);

    /// <summary>Adds a slot to its parent, which has nothing but slots.</summary>
    public static CardSlot AddCardSlot(this SceneObject parent, string name)
    {
        // CardSlot takes its number from its place among its siblings, so the order of these calls
        // decides which pack a slot shows.
        var place = parent.AddGroup(name);
        return place.AddComponent<CardSlot>(slot =>
        {
            var button = place.AddCustomButton("Button", new ButtonStyle(Theme.Panels.Tile, Theme.Panels.Tile), slot.OnClick);
            var content = button.Face!.Object;
            slot.emptySlot = AddGround(content, "Empty", s_empty);
            slot.emptySlotColor = Color.White.WithAlpha(0.7f);
            // The shade of what could stand here.
            var missing = slot.emptySlot.AddImage("Missing", PackPictures.Plain).Centered(Anchor.Top, 0, -10, PictureSize, PictureSize);
            missing.Color = Color.White.WithAlpha(0.3f);
            slot.fullSlot = AddGround(content, "Full", s_full);
            // AddGround has already switched the group off, so the search must include inactive
            // objects. It comes before AddTime, while the ground is still the group's only panel.
            slot.FullGround = slot.fullSlot.GetComponentInChildren<Panel>(includeInactive: true)!;
            slot.fullImage = AddPicture(slot.fullSlot);
            // Smaller and lower than AddPicture sets it, because the sign with the time takes up
            // the top edge.
            slot.fullImage.Centered(Anchor.Top, 0, -30, 84, 84);
            slot.Time = AddTime(slot.fullSlot);
            slot.loadingSlot = AddGround(content, "Loading", s_loading);
            slot.loadingImage = AddPicture(slot.loadingSlot);
            slot.loadingSlot.AddIcon(IconSet.Clock).At(Anchor.TopRight, 6, 8, 56, 56);
            slot.readySlot = AddGround(content, "Ready", s_ready);
            slot.readyImage = AddPicture(slot.readySlot);
            slot.readyImage.Object.AddComponent<ScalePulser>(static pulse => (pulse.minScale, pulse.maxScale, pulse.speed) = (new(0.98f), new(1.12f), 6));
            slot.readySlot.AddConfetti("Glitter", static glitter =>
            {
                ConfettiLooks.Glitter(glitter);
                (glitter.emissionArea, glitter.maxSize) = (new Vector2(60, 48), 30);
            });

            // Stands beside the grounds and not inside one, so the same two labels serve all four
            // states and the nod can scale them together.
            slot.textHead = content.AddGroup("Texts").Rect;
            (slot.label, slot.bigLabel) = (AddText(slot.textHead.Object, "Countdown"), AddText(slot.textHead.Object, "Caption"));
        });
    }

    private static SceneObject AddGround(SceneObject content, string name, PanelStyle style)
    {
        var group = content.AddGroup(name);
        // Lets a press through to the button that carries the ground.
        group.AddPanel("Ground", style).CatchesPointer = false;
        // All four start hidden. CardSlot has nothing shown at first, so its first Show switches
        // the right one on.
        group.SetActive(false);
        return group;
    }

    /// <summary>
    /// Has no sprite yet; CardSlot.Show sets it once the type of the pack is known.
    /// </summary>
    private static Image AddPicture(SceneObject group) => group.AddImage("Pack", null).Centered(Anchor.Top, 0, -6, PictureSize, PictureSize);

    private static Label AddTime(SceneObject group)
    {
        var sign = group.AddPanel("Time", s_time).Centered(Anchor.Top, 0, 6, 126, 40).Object;
        sign.AddIcon(IconSet.Clock).At(Anchor.Left, -8, 0, 46, 46);
        // The clock begins at -8 and is 46 wide, so it ends at 38, where the text begins.
        return sign.AddLabel("Text", "", Theme.Texts.Caption with { Size = 23, MostLines = 1, Smallest = 14 }).Fill(38, 0, 6, 2);
    }

    /// <summary>
    /// Both labels get the same strip, 36 high, at the foot of the head. They don't collide,
    /// because CardSlot empties the caption while the countdown runs and the countdown otherwise.
    /// </summary>
    private static Label AddText(SceneObject head, string name)
    {
        var text = head.AddLabel(name, "", Theme.Texts.Caption with { Size = 27, MostLines = 1, Smallest = 16 });
        (text.Object.Rect.AnchorMin, text.Object.Rect.AnchorMax) = (Anchor.BottomLeft, Anchor.BottomRight);
        (text.Object.Rect.OffsetMin, text.Object.Rect.OffsetMax) = (new Vector2(6, 14), new Vector2(-6, 50));
        return text;
    }
}
