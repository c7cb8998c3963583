/*
 * Builds the form for a new league and gives CreateLeaguePanel its controls. One half holds the
 * entries, the other the shares of the fees, the price and the button that creates the league. The
 * panel connects the events, reads the fields and writes the texts; the view only sets the
 * starting values and the layout. When the window turns, just the heights in the second half are
 * set anew here.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Leagues;

/// <summary>From top to bottom: what the league is, what becomes of the fees, and what it costs to open it.</summary>
internal sealed class CreateLeagueView
{
    private const int LongestName = 40, LongestDescription = 140, LongestPasscode = 40;
    private const float Caption = 200, Unit = 152, FormHeight = 588, EndHeight = 112, Gap = 16;
    private const float WideWidth = 740, WideHeight = 600, WideEnd = 140, WideTop = 22;

    public readonly ScreenFrame Frame;
    public readonly InputField Name;
    public readonly InputField Description;
    public readonly Toggle NeedsPasscode;
    public readonly InputField Passcode;
    public readonly NumberSpinner Registration;
    public readonly CustomButton RegistrationUnit;
    public readonly Label RegistrationUnitText;
    public readonly NumberSpinner Play;
    public readonly CustomButton PlayUnit;
    public readonly Label PlayUnitText;
    public readonly Label PlayerRange;
    public readonly InputField PlayerCount;
    public readonly Label FeeRange;
    public readonly InputField EntryFee;
    public readonly Label Price;
    public readonly Pokable PriceTag;
    public readonly CustomButton Create;

    /// <summary>
    /// Shares its line with the passcode field. ShowPasscode must be called once at the start, as
    /// the panel does when it awakes, or both would be seen.
    /// </summary>
    private readonly Label _noPasscode;
    private readonly LeagueSharesView _shares;

    public CreateLeagueView(SceneObject screen)
    {
        Frame = screen.AddStoreFrame(LocMan.Get("LEAGUE_FORM_TITLE"));
        Frame.Title.Style = Frame.Title.Style with { MostLines = 1 };
        var (thing, choices) = Frame.AddHalves(gap: 16);

        // Five rows of 76, one of 104, five gaps of 10 and two margins of 22 make 578, which fits
        // into the 588 of FormHeight. A further row needs more height.
        var form = thing.Tall(FormHeight).AddGroup("Place").GrowInWideWindow(WideWidth, WideHeight).AddPanel("Form", Theme.Panels.Card).Object.AddStack("Rows", gap: 10, margin: 22);
        Name = form.AddInputField("Name", LocMan.Get("LEAGUE_FORM_NAME"), LongestName).Tall(76);
        Description = form.AddInputField("Description", LocMan.Get("LEAGUE_FORM_DESCRIPTION"), LongestDescription).Tall(76);
        var passcode = AddLine(form, "LEAGUE_FORM_PASSCODE");
        NeedsPasscode = passcode.AddToggle("Needs passcode", false).Wide(110);
        Passcode = passcode.AddInputField("Passcode", "", LongestPasscode);
        _noPasscode = passcode.AddLabel("No passcode", LocMan.Get("LEAGUE_FORM_NO_PASSCODE"), Theme.Texts.Hint with { Size = 26, Smallest = 16, MostLines = 2 }, TextAlign.Left);
        (Registration, RegistrationUnit, RegistrationUnitText) = AddTime(form, "LEAGUE_FORM_REGISTRATION", 72, 24, "LEAGUE_FORM_HOURS");
        (Play, PlayUnit, PlayUnitText) = AddTime(form, "LEAGUE_FORM_PLAY", 30, 3, "LEAGUE_FORM_DAYS");
        // Both numbers start within the limits that the panel sets, 5 to 50 players and a fee of
        // 100 to 5000, so its first reading leaves them as they are.
        var numbers = form.AddRow("Numbers").Tall(104);
        (PlayerRange, PlayerCount) = AddNumber(numbers, "Players", "10");
        (FeeRange, EntryFee) = AddNumber(numbers, "Fee", "100");

        var rows = choices.AddGroup("Place").GrowInWideWindow(WideWidth, WideHeight).AddStack("Rows", Gap, margin: 0);
        var shares = rows.AddPanel("Shares", Theme.Panels.Card).Object;
        // A group of its own, so that the content can move down in a wide window while the card
        // keeps its place.
        var inside = shares.AddGroup("Inside");
        _shares = new(inside);

        var end = rows.AddRow("End");
        screen.WhenTurned(isWide =>
        {
            // In a wide window the shares get what the last row and the gap leave: 600 - 140 - 16
            // = 444. A change to one of these heights thus keeps the sum at 600.
            shares.Tall(isWide ? WideHeight - WideEnd - Gap : LeagueSharesView.Height);
            inside.Rect.Stretch(top: isWide ? WideTop : 0);
            end.Tall(isWide ? WideEnd : EndHeight);
        });
        var price = end.AddPanel("Price", Theme.Panels.Glass).Wide(230).Object;
        // Lets the panel poke the price when the user presses too soon after it has changed.
        PriceTag = price.AddComponent<Pokable>();
        price.AddIcon(IconSet.Coin).At(Anchor.Left, 12, 0, 74, 74);
        // Starts empty, so the first price counts as a change and its reading time begins then.
        Price = price.AddLabel("Coins", "", Theme.Texts.Number with { Size = 44, Smallest = 22, MostLines = 1 }, TextAlign.Left).Fill(94, 8, 14, 8);
        Create = end.AddCustomButton("Create", LocMan.Get("LEAGUE_FORM_CREATE"), Theme.Buttons.Play, icon: IconSet.Trophy);
    }

    /// <summary>The organiser's share of the fees, in percent.</summary>
    public Slider Cut => _shares.Cut;

    /// <summary>Where it would be typed stands what it is good for.</summary>
    public void ShowPasscode(bool isNeeded)
    {
        // Only hides the field. Its text stays, and is there again when the toggle is switched
        // back on.
        Passcode.Object.SetActive(isNeeded);
        _noPasscode.Object.SetActive(!isNeeded);
    }

    public void ShowShares(float[] percentages, int players, int fee) => _shares.Show(percentages, players, fee);

    private static SceneObject AddLine(SceneObject form, string text)
    {
        var line = form.AddRow(text).Tall(76);
        // The fixed width makes the controls of all these lines begin at the same place.
        line.AddLabel("Caption", LocMan.Get(text), Theme.Texts.Strong with { Size = 28, Smallest = 18, MostLines = 2 }, TextAlign.Left).Wide(Caption);
        return line;
    }

    /// <summary>
    /// The greatest number, the value and the unit are only the start, and must agree with the
    /// panel's first _regUnit and _playUnit: 24 of at most 72 hours, and 3 of at most 30 days.
    /// Later the panel sets range and caption itself, which is why the caption is returned too.
    /// </summary>
    private static (NumberSpinner Number, CustomButton Unit, Label UnitText) AddTime(SceneObject form, string text, int most, int value, string unit)
    {
        var line = AddLine(form, text);
        var number = line.AddNumberSpinner("Number", 1, most, value);
        var button = line.AddCustomButton("Unit", Theme.Buttons.Normal).Wide(Unit);
        var caption = button.AddCaption(LocMan.Get(unit)).Fill(14, 4, 14, 4);
        caption.Style = Theme.Texts.Button with { Size = 29, Smallest = 18, MostLines = 1 };
        return (number, button, caption);
    }

    /// <summary>
    /// The range label stays empty until the panel writes the limits into it, each time it is about
    /// to be shown.
    /// </summary>
    private static (Label Range, InputField Field) AddNumber(SceneObject row, string name, string value)
    {
        var half = row.AddGroup("Half");
        var range = half.AddLabel("Range", "", Theme.Texts.Strong with { Size = 24, Smallest = 16, MostLines = 1 }, TextAlign.Left).Row(0, 32);
        var field = half.AddInputField(name, "", 5).Row(34, 70);
        // Sets the starting number without raising a change.
        field.SetWithoutNotify(value);
        field.View?.Centers = true;
        return (range, field);
    }
}
