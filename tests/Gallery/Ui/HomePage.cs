/*
 * Puts together a front screen from fixed texts and numbers: purses, a club card, a cup, packs,
 * big buttons and a tab bar. Build makes its own canvas and backdrop instead of using Page, then
 * calls one helper for each block. The helpers share no state beyond the root they add to, and the
 * buttons are given no action. Positions are written out by hand, so a block that grows pushes
 * nothing aside.
 */
using Zendria.Engine.Graphics.Flat;
using Zendria.Gallery.Kits;

namespace Zendria.Gallery.Ui;

/// <summary>A made-up front screen: shows how the parts go together.</summary>
internal sealed class HomePage : IGalleryScene
{
    /// <summary>
    /// In order from left to right. AddTabs counts on five entries and marks index 2, so a change
    /// here needs a change there.
    /// </summary>
    private static readonly (Icon Icon, string Text)[] s_tabs =
        [(IconSet.Store, "Store"), (IconSet.Team, "Team"), (IconSet.Ball, "Play"), (IconSet.Trophy, "Leagues"), (IconSet.Friends, "Friends")];

    public string Name => "Ui/Home";

    public void Build(Scene scene)
    {
        var root = scene.AddRect("Canvas");
        root.AddComponent<Canvas>();
        root.AddGroup("Backdrop").AddComponent<Backdrop>();
        AddPurse(root, IconSet.Coin, "12,480", 24);
        AddPurse(root, IconSet.Bond, "36", 276);
        root.AddIconButton(IconSet.Settings, Theme.Buttons.Normal).At(Anchor.TopRight, -24, -24, 84, 84);
        // The blocks below follow each other with a gap of 16: club 130 to 310, cup 326 to 606,
        // packs 622 to 798, PLAY 814 to 962, then the two buttons at 978. A new height means
        // moving everything beneath it.
        AddClub(root);
        AddCup(root);
        AddPacks(root);
        root.AddButton("Play", "PLAY", Theme.Buttons.Hero, icon: IconSet.Ball).Row(814, 148, 24, 24);
        root.AddButton("Practice", "PRACTICE", Theme.Buttons.Normal).At(Anchor.TopLeft, 24, -978, 328, 100);
        root.AddButton("Friendly", "FRIENDLY", Theme.Buttons.Special).At(Anchor.TopRight, -24, -978, 328, 100);
        AddTabs(root);
    }

    private static void AddPurse(SceneObject root, Icon icon, string amount, float x)
    {
        // The icon hangs 24 over the left edge, so the panel is moved in by 20. With x = 24 the
        // panel starts at 44 and the icon at 20.
        var purse = root.AddPanel("Purse", Theme.Panels.Glass).At(Anchor.TopLeft, x + 20, -36, 204, 60).Object;
        purse.AddLabel("Amount", amount, Theme.Texts.Number).Fill(46, 0, 46, 0);
        purse.AddIcon(icon).At(Anchor.Left, -24, 0, 72, 72);
        purse.AddIconButton(IconSet.Plus, Theme.Buttons.Small).At(Anchor.Right, 6, 0, 54, 54);
    }

    private static void AddClub(SceneObject root)
    {
        var card = root.AddPanel("Club", Theme.Panels.Card).Row(130, 180, 24, 24).Object;
        card.AddClubCrest("Harbour Otters").At(Anchor.Left, 26, 4, 130, 130);
        card.AddLabel("Name", "Harbour Otters", Theme.Texts.CardTitle, TextAlign.Left).At(Anchor.TopLeft, 184, -26, 440, 46);
        card.AddLabel("Rank", "Silver division, place 4", Theme.Texts.Hint, TextAlign.Left).At(Anchor.TopLeft, 184, -72, 440, 34);
        var track = card.AddPanel("Track", Theme.Panels.Bar).At(Anchor.TopLeft, 184, -118, 360, 36).Object;
        // The right inset stands for the points and has to be changed with the text: 360 - 4 - 130
        // = 226, which is about 64% of the 352 between the margins, as 640 is of 1000.
        track.AddPanel("Fill", Theme.Panels.BarFill).Fill(4, 4, 130, 4);
        track.AddLabel("Points", "640 / 1000", Theme.Texts.Caption with { Size = 22 }).Fill();
        card.AddIcon(IconSet.Crown).At(Anchor.TopRight, -28, -104, 62, 62);
    }

    private static void AddCup(SceneObject root)
    {
        var ribbon = root.AddPanel("Cup", Theme.Panels.Ribbon).Row(326, 280, 24, 24).Object;
        ribbon.AddIcon(IconSet.Trophy).At(Anchor.Left, 30, 4, 220, 220);
        ribbon.AddLabel("Name", "Summer Cup", Theme.Texts.Heading, TextAlign.Left).At(Anchor.TopLeft, 286, -30, 360, 60);
        ribbon.AddLabel("Text", "Win three matches in a row and take the golden pack home.", Theme.Texts.OnColor, TextAlign.TopLeft).At(Anchor.TopLeft, 288, -92, 350, 70);
        ribbon.AddButton("Join", "JOIN", Theme.Buttons.Prize).At(Anchor.BottomLeft, 284, 28, 200, 84);
        // Positive offsets from the top right corner let the pill stick out over the ribbon's
        // edge.
        var clock = ribbon.AddPanel("Time", Theme.Panels.Pill).At(Anchor.TopRight, 8, 4, 150, 52).Object;
        clock.AddIcon(IconSet.Clock).At(Anchor.Left, 6, 0, 40, 40);
        clock.AddLabel("Left", "2 d 4 h", Theme.Texts.Strong with { Size = 23 }).Fill(46, 0, 10, 0);
    }

    private static void AddPacks(SceneObject root)
    {
        string[] times = ["OPEN", "2 h", "8 h", "Empty"];
        // One pack fewer than there are times: the last slot is the empty one, and the index check
        // below keeps it without an icon.
        Icon[] packs = [IconSet.Bag, IconSet.KitBox, IconSet.Chest];
        for (var i = 0; i < times.Length; i++)
        {
            var slot = root.AddPanel("Pack", i == 0 ? Theme.Panels.RowChosen : Theme.Panels.Tile).At(Anchor.TopLeft, 24 + i * 172, -622, 156, 176).Object;
            if (i < packs.Length) slot.AddIcon(packs[i]).At(Anchor.Top, 0, -14, 108, 108);
            // Without an icon the text moves to the middle of the slot: 70 plus half of its
            // height, 18, is 88, half of 176.
            slot.AddLabel("Time", times[i], i == 0 ? Theme.Texts.CardTitle with { Size = 28 } : Theme.Texts.Caption)
                .At(Anchor.Bottom, 0, i < 3 ? 14 : 70, 140, 36);
        }
    }

    private static void AddTabs(SceneObject root)
    {
        // The offsets below put the bar's top 138 above the bottom edge. Rounding and border are
        // taken off a copy of the style, so Glass stays as it is elsewhere.
        var bar = root.AddPanel("Tabs", Theme.Panels.Glass with { Radius = 0, Border = 0 });
        (bar.Object.Rect.AnchorMax, bar.Object.Rect.OffsetMin, bar.Object.Rect.OffsetMax) = (Anchor.BottomRight, Vector2.Zero, new Vector2(0, 138));
        for (var i = 0; i < s_tabs.Length; i++)
        {
            var chosen = i == 2;
            // The anchors give a tab a fifth of the bar at whatever width: index 2 reaches from
            // 0.4 to 0.6. The 5f matters, since whole numbers would divide to 0.
            var tab = bar.Object.AddGroup(s_tabs[i].Text);
            (tab.Rect.AnchorMin, tab.Rect.AnchorMax) = (new Vector2(i / 5f, 0), new Vector2((i + 1) / 5f, 1));
            // The negative inset at the top lets the chosen tab rise 22 above the bar.
            if (chosen) tab.AddPanel("Chosen", Theme.Panels.Ribbon).Fill(4, 8, 4, -22);
            tab.AddIcon(s_tabs[i].Icon).Centered(Anchor.Center, 0, chosen ? 28 : 16, chosen ? 98 : 76, chosen ? 98 : 76);
            tab.AddLabel("Text", s_tabs[i].Text, Theme.Texts.Caption).At(Anchor.Bottom, 0, 14, 134, 34);
        }
    }
}
