/*
 * Binds a slider to a numeric preference. Show takes range and value from the preference and sets
 * the slider silently; OnValueChanged runs the other way, from the slider through Write into
 * Stored, and tells the container last. Both end up in ShowValue for the label and the ball. Read
 * and Write carry four numeric types through the slider's float.
 */
namespace Zendria.Client.Ui.Settings;

public sealed class SMSlider() : PreferenceRow(SettingsEntry.Type.Slider, "slider")
{
    private const float Turns = 3;

    public Slider sldSlider { get => Need(field); set; }

    public Label lblValue { get => Need(field); set; }

    /// <summary>Rolls along with the value.</summary>
    public RectTransform rotatingBall { get => Need(field); set; }

    public void OnValueChanged()
    {
        ShowValue();
        Write(Stored, sldSlider.Value);
        TellContainer();
    }

    protected override void Show(SettingsManager.Preference preference)
    {
        var (min, max, value) = Read(preference);
        sldSlider.WholeNumbers = IsWhole(preference);
        sldSlider.SetWithoutNotify(min, max, value);
        // The silent set raises no event, so the redraw is called here. It comes last because
        // Describe reads the slider's range and WholeNumbers.
        ShowValue();
    }

    private void ShowValue()
    {
        // A Share of 0.5 turns the ball by -540 degrees.
        rotatingBall.LocalAngles = new Vector3(0, 0, -Turns * 360 * sldSlider.Share);
        lblValue.Text = Describe(sldSlider.Value);
    }

    /// <summary>
    /// The order of the cases matters: a whole-number range of 0 to 1 reads "1", not "100%". A
    /// fractional 0.256 in that range reads "26%".
    /// </summary>
    private string Describe(float value) => sldSlider switch
    {
        { WholeNumbers: true } => $"{(int)value}",
        { Min: 0, Max: 1 } => $"{MathF.Round(value * 100)}%",
        _ => LocMan.FormatFraction(value, "0.00x"),
    };

    private static bool IsWhole(MultiVal preference) => preference.ValueType is MultiValType.Integer or MultiValType.Long;

    private static (float Min, float Max, float Value) Read(MultiVal preference) => preference.ValueType switch
    {
        MultiValType.Integer => (preference.MinInt, preference.MaxInt, preference.AsInt),
        MultiValType.Long => (preference.MinLong, preference.MaxLong, preference.AsLong),
        MultiValType.Float => (preference.MinFloat, preference.MaxFloat, preference.AsFloat),
        MultiValType.Double => ((float)preference.MinDouble, (float)preference.MaxDouble, (float)preference.AsDouble),
        _ => throw Incompatible(preference),
    };

    /// <summary>
    /// The integer casts drop any fraction. Types that Read refuses are refused here too.
    /// </summary>
    private static void Write(MultiVal preference, float value)
    {
        switch (preference.ValueType)
        {
            case MultiValType.Integer: preference.AsInt = (int)value; break;
            case MultiValType.Long: preference.AsLong = (long)value; break;
            case MultiValType.Float: preference.AsFloat = value; break;
            case MultiValType.Double: preference.AsDouble = value; break;
            default: throw Incompatible(preference);
        }
    }

    private static InvalidOperationException Incompatible(MultiVal preference) => new($"Incompatible MultivalType : {preference.ValueType}");
}
