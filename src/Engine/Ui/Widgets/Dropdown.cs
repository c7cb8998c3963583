using Zendria.Engine.Input;

namespace Zendria.Engine.Ui;

/// <summary>Picks one of several texts from a list that opens over the screen.</summary>
public sealed class Dropdown : Button
{
    private readonly List<string> _options = [];
    private int _value;
    private SceneObject? _list;

    /// <summary>Raised for every change, by the player or by code.</summary>
    public event Action<int>? ValueChanged;

    public IReadOnlyList<string> Options => _options;

    /// <summary>Index of the chosen text; -1 for none.</summary>
    public int Value
    {
        get => _value;
        set
        {
            var before = _value;
            SetWithoutNotify(value);
            if (_value != before) ValueChanged?.Invoke(_value);
        }
    }

    public bool IsOpen => _list.OrNone() != null;

    public Label? Caption { get; set; }

    protected internal override bool TakesArrows => true;

    protected internal override bool TakesEscape => IsOpen;

    public void SetWithoutNotify(int value)
    {
        var before = _value;
        _value = Math.Clamp(value, -1, _options.Count - 1);
        if (Caption is { } caption) caption.Text = _value < 0 ? "" : _options[_value];
        if (!IsOpen || _value == before) return;
        // The mark in the list goes along.
        Close();
        Open();
    }

    /// <summary>Replaces the texts and keeps the index where that is possible.</summary>
    public void SetOptions(IEnumerable<string> options)
    {
        Close();
        _options.Clear();
        _options.AddRange(options);
        SetWithoutNotify(_value);
    }

    public void Open()
    {
        if (IsOpen || !IsInteractable || _options.Count == 0) return;
        _list = DropdownList.Open(this, Choose);
        // Enter closes it, also when the mouse has opened it.
        Events.Select(this, takesKeys: true);
    }

    public void Close()
    {
        _list.OrNone()?.Destroy();
        _list = null;
    }

    protected override void OnCreated() => Clicked += () =>
    {
        if (IsOpen) Close();
        else Open();
    };

    protected override void OnFrame()
    {
        base.OnFrame();
        // Tab has gone on to the next control.
        if (App.Input.WasPressed(Key.Escape) || App.Input.WasTyped(Key.Tab)) Close();
        if (!IsSelected || !Events.SendsNavigation || !IsInteractable) return;
        if (App.Input.WasTyped(Key.Up) && _value > 0) Value--;
        if (App.Input.WasTyped(Key.Down)) Value++;
    }

    protected override void OnRunningChanged(bool running)
    {
        if (!running) Close();
        base.OnRunningChanged(running);
    }

    private void Choose(int value)
    {
        Close();
        Value = value;
    }
}
