namespace Zendria.Engine.Ui;

/// <summary>Why the editing of a text field ended.</summary>
public enum EditEnd
{
    /// <summary>Enter.</summary>
    Submitted,
    /// <summary>Escape, which also brings the earlier text back.</summary>
    Cancelled,
    /// <summary>The player went on to something else.</summary>
    Left,
    /// <summary>The field was hidden, disabled or told to end.</summary>
    Stopped,
}
