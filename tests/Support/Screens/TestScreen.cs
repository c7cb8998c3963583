/*
 * Stands in for a real panel: the four show and hide calls go into one list in the order they
 * come, and the panel's questions are answered from properties that a test sets beforehand. Only
 * preparing to show and client events run code of the test.
 */
using Zendria.Client.Backend;

namespace Zendria.Support.Screens;

/// <summary>Notes what it is told, and does what the test wants meanwhile.</summary>
public sealed class TestScreen : ManagedPanel
{
    public List<string> Calls { get; } = [];

    public Action? WhenPrepared { get; set; }

    /// <summary>Returns whether the screen takes the event.</summary>
    public Func<MasterClient.ClientEventArgs, bool>? WhenTold { get; set; }

    public bool ListensInBackground { get; set; }

    /// <summary>
    /// Refuses both a switch away and notifications while it is true.
    /// </summary>
    public bool Stays { get; set; }

    public string? TalksTo { get; set; }

    public bool TakesBack { get; set; } = true;

    public bool Reenters { get; set; }

    public bool Covers { get; set; }

    public SwitchType Way { get; private set; }

    public IReadOnlyDictionary<string, object?>? Data { get; private set; }

    public override bool IsBackgroundListener => ListensInBackground;

    public override bool CoversBackground => Covers;

    public override bool IsReentrant => Reenters;

    public override bool AllowNotifications => !Stays;

    /// <summary>
    /// With neither a user nor a partner set, null equals null and the answer is true.
    /// </summary>
    public override bool IsTalkingTo(string? user) => user == TalksTo;

    public override void PrepareToShow(SwitchType type, IReadOnlyDictionary<string, object?> data)
    {
        Calls.Add("prepare to show");
        (Way, Data) = (type, data);
        // Comes last, so the test's action can already read Way and Data.
        WhenPrepared?.Invoke();
    }

    public override void PrepareToHide() => Calls.Add("prepare to hide");

    public override void FullyShown() => Calls.Add("shown");

    public override void FullyHidden() => Calls.Add("hidden");

    /// <summary>
    /// Without a handler the event counts as not taken.
    /// </summary>
    public override bool HandleMasterClientEvent(MasterClient.ClientEventArgs args) => WhenTold?.Invoke(args) ?? false;

    public override bool AllowSwitch() => !Stays;

    public override bool HandleBack() => TakesBack;
}
