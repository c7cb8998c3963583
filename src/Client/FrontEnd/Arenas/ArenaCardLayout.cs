/*
 * Builds an arena card out of scene objects and hands the parts to an ArenaItem, which later fills
 * them with an arena. AddArenaCard makes a group and BuildArenaCard fills it, from the flare at
 * the back to the button in front, so the order of the Add methods decides what covers what. All
 * measures are for a card of 500 by 660; ArenaCardPose scales the whole to its place. LieLike
 * stands apart and lines up one card with another that is in flight.
 */
using Zendria.Client.FrontEnd.Rewards;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Audio;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Arenas;

public static class ArenaCardLayout
{
    /// <summary>What a card is drawn for. In a smaller or larger place of this shape it is scaled as a whole.</summary>
    public static readonly Vector2 Size = new(500, 660);

    /// <summary>
    /// Measured from the card's top, the picture reaches from 72 to 72 + 336 = 408, and the button,
    /// 24 above the lower edge, from 518 to 636. PlayerHeight sizes the photograph and the film:
    /// 380 / 4 * 0.94 = 89.3, which makes FilmSize about 357 by 447.
    /// </summary>
    private const float Margin = 18, PictureTop = 72, PictureHeight = 336, ButtonHeight = 118, PlayerHeight = 380;

    /// <summary>
    /// Shared by padlock and progress, so that they go together. The flash they have to last for is
    /// brightest at 0.52 of UnlockingTime, after about 2.08 seconds, so a change there needs one
    /// here.
    /// </summary>
    private const float VanishingSpeed = 0.49f;

    /// <summary>Of a film in which he is nearly as large as on his photograph, since he jumps.</summary>
    public static readonly Vector2 FilmSize = new Vector2(4, 5) * (PlayerHeight / 4 * 0.94f);

    /// <summary>
    /// Static fields are set in the order in which they are written: this one must stay above
    /// s_bare, and s_prize above the two styles that copy it.
    /// </summary>
    private static readonly PanelStyle s_clear = new(0, Color.Clear, Color.Clear);
    private static readonly ButtonStyle s_bare = new(s_clear, s_clear) { DisabledFace = s_clear };

    private static readonly PanelStyle s_prize = Theme.Panels.Glass with { Radius = 34, Shadow = 0 };
    private static readonly PanelStyle s_win = s_prize with { Upper = Color.Hex(0x1E7A3C), Lower = Color.Hex(0x14552E) };
    private static readonly PanelStyle s_lose = s_prize with { Upper = Color.Hex(0xB4323C), Lower = Color.Hex(0x80222E) };

    /// <summary>A card for one arena. Give it a place, then an arena.</summary>
    public static ArenaItem AddArenaCard(this SceneObject parent, string name) => parent.AddGroup(name).BuildArenaCard();

    /// <summary>Lets a card lie as the one that flies to its place: what flies is placed by its pivot.</summary>
    internal static void LieLike(this ArenaItem target, RectTransform card, Vector2 place, float width)
    {
        // The target keeps the card's own size and is scaled to the wanted width, so its contents
        // keep their proportions. The card must already have a width, since it is the divisor.
        var (rect, size, scale) = (target.Object.Rect, card.Rect.Size, width / card.Rect.Width);
        rect.AnchorMin = Anchor.Center;
        rect.AnchorMax = Anchor.Center;
        rect.Pivot = card.Pivot;
        rect.SizeDelta = size;
        rect.LocalScale = new Vector3(scale);
        // Makes place mean the middle of the card, whatever its pivot. For a pivot of (0, 0.5), a
        // card 500 wide and a width of 250, the scale is 0.5 and the shift -0.5 * 500 * 0.5 =
        // -125.
        rect.AnchoredPosition = place + (card.Pivot - Anchor.Center) * size * scale;
    }

    internal static ArenaItem BuildArenaCard(this SceneObject row)
    {
        var posed = row.AddGroup("Card").At(Anchor.Center, 0, 0, Size.X, Size.Y);
        // The pose sets scale and angle of this group after every frame. The unlocking therefore
        // shakes the group Whole inside it, where its own scale and angle aren't overwritten.
        posed.AddComponent<ArenaCardPose>();
        return row.AddComponent<ArenaItem>(item =>
        {
            // Beside Whole, not in it, so the beams neither tremble nor grow with the card.
            AddFlare(item, posed);
            var card = posed.AddGroup("Whole");
            item.arenaTransform = card.Rect;
            AddFrame(item, card.AddGroup("Frame"));
            var arena = card.AddGroup("Arena");
            // Dims picture, title and stakes of a locked arena, while frame and padlock, which lie
            // outside this group, keep their full strength.
            item.arenaOpacity = arena.AddComponent<CanvasGroup>();
            AddPicture(item, arena);
            // Above his hair, when he jumps.
            item.arenaFullTitle = arena.AddLabel("Title", "", Theme.Texts.Heading with { Size = 44, MostLines = 1, Smallest = 24 }).Row(8, 62, 22, 22);
            AddStakes(item, arena);
            AddLock(item, card.AddGroup("Locked"));
            AddButton(item, card);
        });
    }

    // For the moment in which a new arena opens.
    private static void AddFlare(ArenaItem item, SceneObject card)
    {
        var flare = card.AddGroup("Flare").Centered(Anchor.Center, 0, 0, 3000, 3000);
        // Far larger than the card, the flare must not catch presses meant for what it covers.
        item.backFlareImage = flare.AddComponent<Image>(static image =>
            (image.Sprite, image.Material, image.CatchesPointer) = (new Sprite(RewardArt.Flare), new Material(FlatShaders.Glow), false));
        flare.SetActive(false);
        item.unlockingSound = card.AddComponent<AudioSource>(static source => (source.Clip, source.Group) = (DataWrangler.GetSound("Sounds/arena-unlock"), "UI"));
    }

    private static void AddFrame(ArenaItem item, SceneObject frame)
    {
        frame.AddComponent<CanvasGroup>();
        item.BackFrame = frame.AddPanel("Face", Theme.Panels.Ribbon);
        // A locked arena lies in the dark.
        frame.AddPanel("Night", new PanelStyle(26, Theme.Colors.Night, Theme.Colors.Ink)).Row(PictureTop + 4, PictureHeight - 8, Margin + 4, Margin + 4);
        item.backFrameShutter = frame.AddComponent<Shutter>();
    }

    private static void AddPicture(ArenaItem item, SceneObject arena)
    {
        var picture = arena.AddCustomButton("Picture", s_bare, item.OnPlayClick).Row(PictureTop, PictureHeight, Margin, Margin);
        (item.btnArenaIcon, picture.DisabledAlpha) = (picture, 1);
        item.arenaIcon = picture.Content!.Object.AddImage("Icon", null);
        item.arenaIcon.KeepsAspect = false;
        // The terms cancel out so that his feet stand 6 above the picture's lower edge: the place
        // begins 22 below the card's top and ends at 402, where the picture ends at 408. His head
        // thus rises up to 50 above the picture.
        item.Player = AddPlayer(arena.AddGroup("Place").At(Anchor.Top, -112, -PictureTop - PictureHeight + PlayerHeight + 6, PlayerHeight * 5 / 7, PlayerHeight));
    }

    private static Image AddPlayer(SceneObject place)
    {
        var player = place.AddGroup("Player");
        // With the pivot at his feet, whatever scales or turns him does so from the ground.
        player.Rect.Pivot = Anchor.Bottom;
        player.AddComponent<Hopping>();
        return player.AddImage("Photograph", null);
    }

    private static void AddStakes(ArenaItem item, SceneObject arena)
    {
        // Begins at 388, over the last 20 of the picture, and ends at 502, which leaves 16 to the
        // button.
        var place = arena.AddGroup("Stakes").Row(PictureTop + PictureHeight - 20, 114, Margin, Margin);
        item.friendlyPanel = place.AddGroup("Friendly");
        item.friendlyPanel.AddPanel("Ground", s_prize).Centered(Anchor.Top, 0, 0, 400, 64).Object
            .AddLabel("Text", LocMan.Get("ARENA_FRIENDLY"), Theme.Texts.Caption with { Size = 27 }).Fill(14, 0, 14, 0);

        item.competitivePanel = place.AddGroup("Competitive");
        var stakes = item.competitivePanel;
        var prize = stakes.AddPanel("Prize", s_prize).Centered(Anchor.Top, 96, 0, 236, 58).Object;
        prize.AddIcon(IconSet.Coin).At(Anchor.Left, -14, 0, 74, 74);
        item.txtWinPrize = prize.AddLabel("Text", "", Theme.Texts.Number with { Size = 35, MostLines = 1, Smallest = 18 }).Fill(62, 0, 12, 2);
        // What a match adds to the rating or takes from it: two halves around one trophy.
        item.txtRatingWin = AddHalf(stakes, s_win, -1);
        item.txtRatingLose = AddHalf(stakes, s_lose, 1);
        stakes.AddIcon(IconSet.Trophy).Centered(Anchor.Bottom, 0, 0, 54, 54);
    }

    /// <summary>
    /// Progress is added after the hint and so hides it at rest. A bounce takes 1.8 seconds: the
    /// hint is out after 0.15 * 1.8 = 0.27, and starts back at 1.53.
    /// </summary>
    private static void AddLock(ArenaItem item, SceneObject place)
    {
        // It comes out from behind what is still missing, as a whole.
        var hint = place.AddPanel("Hint", Theme.Panels.Pill).Centered(Anchor.Bottom, 0, 52, 430, 66).Object;
        hint.AddLabel("Text", LocMan.Get("ARENA_LOCKED"), Theme.Texts.Strong with { Size = 25 }).Fill(20, 4, 20, 4);
        // So far that it doesn't cut the stakes' last line in half.
        item.bouncer = hint.AddComponent<SecurityBouncer>(static hint =>
            (hint.animationLength, hint.slideCurve) = (1.8f, new Curve((0, 0), (0.15f, 1.5f), (0.85f, 1.5f), (1, 0))));
        hint.SetActive(false);

        var progress = place.AddGroup("Progress").At(Anchor.Bottom, 0, 24, 430, 92);
        progress.AddComponent<CanvasGroup>();
        progress.AddPanel("Ground", Theme.Panels.Glass);
        progress.AddIcon(IconSet.Trophy).At(Anchor.Left, 20, 0, 70, 70);
        item.progressText = progress.AddLabel("Text", "", Theme.Texts.Button with { Size = 34 }).Fill(96, 6, 24, 8);
        // The play button is inactive on a locked card, so this unseen one takes the presses in
        // its place, and OnPlayClick answers them with the hint.
        progress.AddHiddenButton("Why").Clicked += item.OnPlayClick;
        // Both stay in sight until the card flashes: without them it would be bare.
        item.progressShutter = progress.AddComponent<Shutter>(static shutter => (shutter.speed, shutter.animateAlpha) = (VanishingSpeed, false));

        var padlock = place.AddGroup("Lock").Centered(Anchor.Top, 0, -PictureTop - PictureHeight / 2 + 76, 170, 170);
        padlock.AddIcon(IconSet.Lock);
        item.lockIcon = padlock.AddShutter(speed: VanishingSpeed, grows: false, isShown: true);
        item.lockIcon.animateAlpha = false;
        // Same place and size as the padlock, so that the pieces start where it was; move both
        // together.
        item.BrokenLock = BrokenLock.Add(place.AddGroup("Broken lock").Centered(Anchor.Top, 0, -PictureTop - PictureHeight / 2 + 76, 170, 170));
    }

    private static void AddButton(ArenaItem item, SceneObject card)
    {
        var place = card.AddGroup("Button").At(Anchor.Bottom, 0, 24, 430, ButtonHeight);
        // Opacity belongs to the outer group and the shutter to the inner one, so dimming the card
        // and showing the button don't write to the same object.
        item.buttonOpacity = place.AddComponent<CanvasGroup>();
        var shown = place.AddGroup("Shown");
        item.buttonShutter = shown.AddShutter(speed: 3, isShown: true);
        item.buttonGlow = shown.AddPanel("Glow", new PanelStyle(44, Theme.Colors.Cream.WithAlpha(0.6f), Theme.Colors.Sun.WithAlpha(0.6f))).Fill(-8, -8, -8, -8).Object;
        item.buttonGlow.AddComponent<ScalePulser>(static pulse => (pulse.minScale, pulse.maxScale, pulse.speed) = (new(0.985f, 0.94f, 1), new(1.02f, 1.07f, 1), 4));
        item.btnPlay = shown.AddCustomButton("Play", Theme.Buttons.Hero, item.OnPlayClick);
        // When the fee can't be paid the button is disabled but not faded; the red amount tells
        // why.
        item.btnPlay.DisabledAlpha = 1;
        var row = item.btnPlay.Content!.Object.AddRow("Row", gap: 4, margin: 24);
        row.AddLabel("Text", LocMan.Get("ARENA_PLAY"), Theme.Buttons.Hero.Text with { Size = 64, MostLines = 1 });
        item.EntryFee = row.AddGroup("Fee").Wide(166);
        var purse = item.EntryFee.AddPanel("Purse", s_prize).Fill(26, 2, 0, 0).Object;
        // Hangs 26 out of the purse, which is the margin the purse leaves on its left. ShowFee
        // reads the coin's right edge to place the amount.
        item.feeCoin = purse.AddIcon(IconSet.Coin).At(Anchor.Left, -26, 0, 72, 72);
        item.txtEntryFee = purse.AddLabel("Amount", "", Theme.Texts.Number with { Size = 36, MostLines = 1, Smallest = 18 }).Fill(44, 0, 10, 2);
    }

    /// <summary>
    /// Side is -1 for the left half and 1 for the right. The halves reach from -210 to 6 and from
    /// -6 to 210, so they overlap behind the trophy, which covers -27 to 27. The inner margin of 38
    /// ends the left text at 6 - 38 = -32, just clear of it.
    /// </summary>
    private static Label AddHalf(SceneObject stakes, PanelStyle style, int side)
    {
        var (outside, inside) = (16, 38);
        return stakes.AddPanel("Half", style).Centered(Anchor.Bottom, side * 102, 4, 216, 46).Object
            .AddLabel("Text", "", Theme.Texts.Caption with { Size = 27, MostLines = 1, Smallest = 16 })
            .Fill(side < 0 ? outside : inside, 0, side < 0 ? inside : outside, 2);
    }
}
