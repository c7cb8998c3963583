using Zendria.Client.Customization;
using Zendria.Client.Ui.Controls;
using Zendria.Core.Customization;
using Zendria.Core.Records.People;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Friends;

/// <summary>What rows about users share: a plate that can be pressed, a crest, the name and a line below it.</summary>
internal sealed class FriendRow
{
    public const float Height = 116;

    /// <summary>What it wants before there may be another one beside it.</summary>
    public const float LeastWidth = 640;

    /// <summary>What the rating takes at the right.</summary>
    public const float RatingWidth = 160;

    public static readonly PanelStyle OnlineMark = new(20, Theme.Colors.Grass, Theme.Colors.GrassDeep) { Border = 4, BorderColor = Theme.Colors.Ink, Rim = 0.5f };

    public static readonly ButtonStyle Plain = Theme.Buttons.Row;
    public static readonly ButtonStyle Faint = Tint(Theme.Colors.Stone, 0.3f);
    public static readonly ButtonStyle Waiting = Tint(Theme.Colors.Sun, 0.5f);
    public static readonly ButtonStyle Sent = Tint(Theme.Colors.Sky, 0.35f);
    public static readonly ButtonStyle Newcomer = Tint(Theme.Colors.Grass, 0.4f);

    public readonly CustomButton Plate;
    public readonly SceneObject Content;
    public readonly CrestDisplay Crest;
    public readonly Panel Online;
    public readonly Label Name;
    public readonly Label Status;

    private const float CrestSize = 88;
    private const float TextLeft = CrestSize + 30;

    private readonly SignedName _signedName;

    /// <param name="row">The row.</param>
    /// <param name="onClick">What a press on the plate does.</param>
    /// <param name="free">The width that is left for other things at the right.</param>
    public FriendRow(SceneObject row, Action onClick, float free)
    {
        Plate = row.AddCustomButton("Plate", Plain, onClick);
        Content = Plate.Content!.Object;
        Crest = Content.AddCrest("Crest").At(Anchor.Left, 14, 1, CrestSize, CrestSize);
        Online = Content.AddPanel("Online", OnlineMark).At(Anchor.Left, CrestSize - 8, -28, 28, 28);
        Name = Content.AddLabel("Name", "", Theme.Texts.CardTitle with { Size = 33, Smallest = 19, MostLines = 1 }, TextAlign.Left);
        _signedName = Content.AddComponent<SignedName>(name => (name.Label, name.Margins) = (Name, (TextLeft, free)));
        Status = Content.AddLabel("Status", "", Theme.Texts.Body with { Size = 24, Smallest = 17, MostLines = 1 }, TextAlign.Left).Row(60, 36, TextLeft, free);
    }

    public Label Rating => field ??= Content.AddLabel("Rating", "", Theme.Texts.CardNumber with { Smallest = 18, MostLines = 1 }, TextAlign.Left).At(Anchor.Right, -10, 0, 84, 50);

    private Image Trophy => field ??= Content.AddIcon(IconSet.Trophy).At(Anchor.Right, -98, 0, 52, 52);

    public void ShowName(string name, SimpleUser user) => (Name.Text, _signedName.IsComputer) = (name, user.Bot);

    /// <summary>The team is in it, too: a guest's own name is the game's idea, and friends tell each other their teams.</summary>
    public void ShowStatus(string key, SimpleUser user) =>
        Status.Text = user.TeamName.Length > 0 ? $"{LocMan.Get(key)} · {user.TeamName}" : LocMan.Get(key);

    /// <summary>Lists are filled again and again; a crest is painted only when it is another one.</summary>
    public void ShowCrest(CustomizationInstance? look)
    {
        if (Crest.CrestData != look || look is null) Crest.CrestData = look;
    }

    public void ShowCrestOf(SimpleUser user) => ShowCrest(user.ParsedCustomizations ??= CustomizationManager.Instance is { } manager
        ? CustomizationInstance.TeamFromCompactText(user.Customizations, manager)
        : null);

    /// <summary>Negative for somebody who has none.</summary>
    public void ShowRating(int rating)
    {
        Trophy.Enabled = Rating.Enabled = rating >= 0;
        Rating.Text = rating < 0 ? "" : $"{rating:#,##0}";
    }

    private static ButtonStyle Tint(Color color, float share)
    {
        var row = Theme.Panels.Row;
        var plate = row with
        {
            Upper = Color.Lerp(row.Upper, color, share * 0.6f), Lower = Color.Lerp(row.Lower, color, share),
            LipColor = Color.Lerp(row.LipColor, color, 0.7f), BorderColor = Color.Lerp(row.BorderColor, color, 0.4f),
        };
        return new ButtonStyle(plate, Theme.Panels.RowChosen);
    }
}
