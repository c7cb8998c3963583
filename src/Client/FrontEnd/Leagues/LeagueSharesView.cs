/*
 * Shows how a league's fees are divided between the organiser and the first three places. The
 * constructor builds the slider, the bar, four links and four amounts. Show then takes the
 * percentages from its caller, lays out the bar, and points the links at its fields before it
 * writes the coins. Index 0 is the organiser and 1 to 3 are the places, in the same order in
 * colours, icons, links, labels and percentages. The slider isn't listened to here, so its owner
 * has to call Show after a change.
 */
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>A slider for the organiser's share, the bar of all shares, and what each is worth.</summary>
internal sealed class LeagueSharesView
{
    public const float Height = 392;

    private const float Margin = 26, BarTop = 104, BarHeight = 54, LinkHeight = 42, TextOffset = 80;
    private const float MostCut = 30;

    private static readonly Color[] s_colors = [Theme.Colors.Grass, Theme.Colors.Sun, Color.Hex(0xC3CDE2), Color.Hex(0xE0935A)];
    private static readonly TextStyle s_low = Theme.Texts.Caption with { Color = Theme.Colors.Grass },
        s_high = Theme.Texts.Strong with { Size = 27, Outline = 0.3f, OutlineColor = Theme.Colors.Cream };
    private static readonly TextStyle s_hint = Theme.Texts.Hint with { Size = 21, Smallest = 13, MostLines = 1 };
    private static readonly Icon[] s_icons = [IconSet.Whistle, IconSet.Trophy, IconSet.SilverTrophy, IconSet.BronzeTrophy];

    public readonly Slider Cut;

    private readonly RectTransform _ball;
    private readonly Label _percentage;
    private readonly DistributionPanel _bar;
    private readonly List<ShareLink> _links = [];
    private readonly Label[] _totals = new Label[4];
    private readonly Label[] _perPlayer = new Label[4];

    public LeagueSharesView(SceneObject card)
    {
        card.AddLabel("Caption", LocMan.Get("LEAGUE_FORM_YOUR_SHARE"), Theme.Texts.Strong with { Size = 28, Smallest = 18, MostLines = 2 }, TextAlign.Left)
            .At(Anchor.TopLeft, Margin, -20, 170, 70);
        Cut = card.AddSlider("Your share", 0, MostCut, 10).Row(20, 70, 210, Margin);
        Cut.WholeNumbers = true;
        (_ball, _percentage) = AddGrip(Cut);

        _bar = AddBar(card);
        // Starts at 104 + 54 + 42 = 200, right under the links, so that their ends meet the
        // amounts.
        var amounts = card.AddGroup("Amounts").Row(BarTop + BarHeight + LinkHeight, 160, Margin, Margin);
        for (var i = 0; i < s_icons.Length; i++)
        {
            AddAmount(amounts, i);
            _links.Add(AddLink(card, i));
        }
        amounts.AddLabel("Condition", LocMan.Get("LEAGUE_FORM_FULL"), s_hint).Row(140, 26);
    }

    public void Show(float[] percentages, int players, int fee)
    {
        _bar.percentages = percentages;
        _bar.Refresh();
        ShowCut();
        // The middle between the field's anchors: 0.1 and 0.5 give 0.3. It is read after the
        // refresh so that the links follow the bar's present layout.
        foreach (var (link, share) in _links.Zip(_bar.fields)) link.From = (share.AnchorMin.X + share.AnchorMax.X) / 2;
        for (var i = 0; i < percentages.Length; i++)
        {
            // Total and amount per player are rounded apart: a fee of 12, 10 players and 30
            // percent give 36 in all, but 3.6 and so 4 for each.
            _totals[i].Text = $"{MathF.Round(fee * players * percentages[i] * 0.01f):#,##0}";
            _perPlayer[i].Text = LocMan.Format("LEAGUE_FORM_PER_PLAYER", (int)MathF.Round(fee * percentages[i] * 0.01f));
        }
    }

    /// <summary>The ball rolls along, and its text keeps to the side where there is more room.</summary>
    private void ShowCut()
    {
        var isLow = Cut.Value < 10;
        // A Share of 0.5 turns the ball by -540 degrees, one and a half times round.
        _ball.LocalAngles = new Vector3(0, 0, Cut.Share * -3 * 360);
        _percentage.Text = $"{MathF.Round(Cut.Value)}%";
        _percentage.Style = isLow ? s_low : s_high;
        _percentage.Object.Rect.AnchoredPosition = new Vector2(isLow ? TextOffset : -TextOffset, 0);
        // With a cut of zero there is no share to point at.
        _links[0].Object.SetActive(MathF.Round(Cut.Value) > 0);
    }

    private static (RectTransform Ball, Label Percentage) AddGrip(Slider slider)
    {
        var ball = slider.Handle!;
        // The ball moves into a group that becomes the handle in its stead. So ShowCut can turn
        // the ball while the percentage, its sibling, stays upright.
        var grip = ball.Object.Parent!.AddGroup("Grip").Centered(Anchor.Center, 0, 0, 58, 58);
        ball.Object.SetParent(grip);
        ball.Stretch();
        slider.Handle = grip.Rect;
        return (ball, grip.AddLabel("Percentage", "", s_high).Centered(Anchor.Center, 0, 0, 90, 40));
    }

    private static DistributionPanel AddBar(SceneObject card) => card.AddGroup("Bar").Row(BarTop, BarHeight, Margin, Margin).AddComponent<DistributionPanel>(bar =>
    {
        var fields = s_colors.Select(color => bar.Object.AddPanel("Share", StyleOf(color)).Object).ToList();
        bar.fields = [.. fields.Select(static field => field.Rect)];
        bar.labels = [.. fields.Select(static field => field.AddLabel("Percentage", "", Theme.Texts.Strong with { Size = 27, Smallest = 16, MostLines = 1 }))];
    });

    private static PanelStyle StyleOf(Color share) =>
        new(10, share, Color.Lerp(share, Theme.Colors.Ink, 0.12f)) { Border = 3, BorderColor = Theme.Colors.Ink, Rim = 0.6f };

    /// <summary>
    /// To is the middle of the amount's quarter, 0.125 for the first. The bends of 6, 14, 22 and 30
    /// keep the parts across, 5 thick, from running into each other.
    /// </summary>
    private static ShareLink AddLink(SceneObject card, int i) => card.AddGroup("Link").AddComponent<ShareLink>(link =>
        (link.Ink, link.To, link.Bend) = (Color.Lerp(s_colors[i], Theme.Colors.Ink, 0.25f), (i + 0.5f) / s_colors.Length, 6 + i * 8))
        .Row(BarTop + BarHeight, LinkHeight, Margin, Margin);

    private void AddAmount(SceneObject amounts, int i)
    {
        var amount = amounts.AddGroup("Amount");
        (amount.Rect.AnchorMin, amount.Rect.AnchorMax) = (new Vector2(i / 4f, 0), new Vector2((i + 1) / 4f, 1));
        amount.AddIcon(s_icons[i]).At(Anchor.Top, 0, -2, 62, 62);
        _totals[i] = amount.AddLabel("Total", "", Theme.Texts.CardNumber with { Size = 34, Smallest = 18, MostLines = 1 }).Row(66, 42);
        _perPlayer[i] = amount.AddLabel("Per player", "", s_hint).Row(108, 30);
    }
}
