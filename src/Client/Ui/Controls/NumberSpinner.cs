namespace Zendria.Client.Ui.Controls;

/// <summary>A field for a whole number, with a button for less and one for more.</summary>
public sealed class NumberSpinner : Component
{
    private int _number;

    /// <summary>Raised after every edit and press, even if the number was at its end.</summary>
    public event Action? valueChanged;

    public int minNumber { get; set; }

    public int maxNumber { get; set; } = 10;

    public Button? btnLess { get; set; }

    public Button? btnMore { get; set; }

    public InputField? txtNumber { get; set; }

    /// <summary>Setting it raises no event.</summary>
    public int Value
    {
        get => _number;
        set
        {
            _number = Limit(value);
            Show();
        }
    }

    public void SetRange(int min, int max)
    {
        (minNumber, maxNumber) = (min, max);
        Value = _number;
        OnValueChanged();
    }

    public void OnValueChanged() => valueChanged?.Invoke();

    protected override void OnFirstFrame()
    {
        txtNumber ??= Object.GetComponent<InputField>();
        if (txtNumber is { } field) field.EditEnded += (_, _) => Step(0);
        else EngineLog.Error("Couldn't find an InputField component for NumberSpinner.");
        if (btnLess is { } less) less.Clicked += () => Step(-1);
        else EngineLog.Error("'Less' button reference is missing.");
        if (btnMore is { } more) more.Clicked += () => Step(1);
        else EngineLog.Error("'More' button reference is missing.");
        if (Parse()) Show();
    }

    private void Step(int change)
    {
        if (!Parse()) return;
        // The ends may be those of all numbers.
        Value = (int)Math.Clamp((long)_number + change, int.MinValue, int.MaxValue);
        OnValueChanged();
    }

    /// <summary>Takes over what was typed. An empty field keeps the number.</summary>
    private bool Parse()
    {
        if (txtNumber is not { Text.Length: > 0 } field) return true;
        if (!int.TryParse(field.Text, out var typed)) return false;
        _number = Limit(typed);
        return true;
    }

    // Not Math.Clamp, which refuses ends in the wrong order.
    private int Limit(int number) => Math.Min(Math.Max(number, minNumber), maxNumber);

    private void Show()
    {
        txtNumber?.SetWithoutNotify(_number.ToString());
        btnLess?.Interactable = minNumber < _number;
        btnMore?.Interactable = _number < maxNumber;
    }
}
