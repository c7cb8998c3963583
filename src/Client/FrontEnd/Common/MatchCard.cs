/*
 * Lays out a clickable row with a stadium picture above, the score over it and the teams' names
 * below. The constructor builds the frame once and then two Team objects, which mirror each other
 * from the corner they are given. Names, goals and the middle text start empty, and whoever owns
 * the card fills them through the public fields.
 */
using Zendria.Client.Customization;
using Zendria.Client.Ui.Controls;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>A row for a match of others: where they play, who against whom, and how it stands.</summary>
internal sealed class MatchCard
{
    public const float Height = 350;

    /// <summary>
    /// Picture and upper margin take 258 of the height of 350, which leaves 92 for the names: they
    /// stand 12 above the lower edge and are 66 high.
    /// </summary>
    private const float PictureHeight = 250, Margin = 8, CrestSize = 122;

    private static readonly ButtonStyle s_face = new(Theme.Panels.Row with { Radius = 28, Border = 5, BorderColor = Theme.Colors.Ink }, Theme.Panels.RowChosen);

    public readonly RawImage Picture;
    public readonly Label Middle;
    public readonly Team Home;
    public readonly Team Away;

    /// <param name="row">What the card fills.</param>
    /// <param name="onClick">The whole card is a button.</param>
    /// <param name="nameWidth">Leaves room for <see cref="Middle"/>, or takes it.</param>
    public MatchCard(SceneObject row, Action onClick, float nameWidth = 196)
    {
        var face = row.AddCustomButton("Card", s_face, onClick).Content!.Object;
        var frame = face.AddGroup("Picture").Row(Margin, PictureHeight, Margin, Margin);
        frame.AddComponent<Mask>(static mask => mask.Radius = 20);
        // The picture lets the pointer through, so that a click on it reaches the card's button.
        Picture = frame.AddGroup("Stadium").AddComponent<ArenaView>(static image => image.CatchesPointer = false);
        var score = face.AddPanel("Score", Theme.Panels.Glass).Centered(Anchor.Top, 0, -24, 190, 84).Object;
        score.AddLabel("Colon", ":", Theme.Texts.Number with { Size = 44 }).Fill(0, 4, 0, 0);
        (Home, Away) = (new Team(face, score, Anchor.TopLeft, nameWidth), new Team(face, score, Anchor.TopRight, nameWidth));
        Middle = face.AddLabel("Middle", "", Theme.Texts.Hint with { Size = 24, MostLines = 2, Smallest = 16, LineHeight = 1.15f }).At(Anchor.Bottom, 0, 12, 190, 66);
    }

    /// <summary>One side of the card.</summary>
    internal sealed class Team
    {
        public readonly CrestDisplay Crest;
        public readonly Image Shadow;
        public readonly Label Name;
        public readonly Label Score;

        public Team(SceneObject card, SceneObject score, Vector2 corner, float nameWidth)
        {
            // Offsets count towards the card's middle: 22 becomes 22 for the left team and -22 for
            // the right one.
            var inwards = corner.X == 0 ? 1 : -1;
            Shadow = card.AddImage("Shadow", DataWrangler.GetSprite("Pictures/crests/frame")).At(corner, inwards * 22, -10, CrestSize, CrestSize);
            Crest = card.AddCrest("Crest", hiRes: true).At(corner, inwards * 22, -10, CrestSize, CrestSize);
            var align = corner.X == 0 ? TextAlign.Left : TextAlign.Right;
            // With Y at 0 the upper corner becomes the lower one on the same side.
            Name = card.AddLabel("Name", "", Theme.Texts.CardTitle with { Size = 28, MostLines = 2, Smallest = 16 }, align).At(corner with { Y = 0 }, inwards * 20, 12, nameWidth, 66);
            // The sign is turned round here because the anchor is the centre: home goals lie at
            // -46, away goals at 46. Each label is 76 wide, which keeps 8 free on both sides of
            // the colon.
            Score = score.AddLabel("Goals", "", Theme.Texts.Number with { Size = 48, MostLines = 1, Smallest = 24 }).Centered(Anchor.Center, -inwards * 46, 2, 76, 66);
        }
    }
}
