namespace Zendria.Client.Ui;

/// <summary>A box that somebody asked for.</summary>
internal sealed record DialogEntry(DialogManager.DialogType Type, string Message)
{
    public string Title { get; init; } = "";

    /// <summary>What an input box starts with.</summary>
    public string FieldText { get; init; } = "";

    /// <summary>The button that agrees; a spinner's only one, if it has any.</summary>
    public string Button1 { get; init; } = "";

    public string Button2 { get; init; } = "";

    /// <summary>Who agrees without reading may lose something: the other button stands out, and Enter presses it.</summary>
    public bool IsRisky { get; init; }

    /// <summary>The user has pressed nothing for it: Enter and Space answer only once a button is chosen.</summary>
    public bool ComesByItself { get; init; }

    /// <summary>Puts another picture into the place of the kind's own emblem.</summary>
    public Action<Image>? DressEmblem { get; init; }

    /// <summary>Leaves the middle of a wide window to what the message speaks of.</summary>
    public bool StandsAside { get; init; }

    public int DialogID { get; init; }

    public DialogManager.DialogResultHandler? ResultHandler { get; init; }

    public int UID { get; init; }

    /// <summary>Seconds after which the box closes itself; 0 for never.</summary>
    public float AutoClose { get; init; }

    /// <summary>Seconds before the box can be seen. Until then it only keeps presses off.</summary>
    public float Delay { get; init; }

    public object? ForwardedData { get; init; }

    /// <summary>A box is answered once, however often a button is hit while it fades out.</summary>
    public bool IsAnswered { get; set; }
}
