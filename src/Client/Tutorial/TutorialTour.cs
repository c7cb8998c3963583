namespace Zendria.Client.Tutorial;

/// <summary>Shows somebody round a screen, a part at each visit, and remembers what he has had.</summary>
/// <param name="seenKey">The preference that tells that the user has seen it all.</param>
/// <param name="visits">Its parts, at least one.</param>
public sealed class TutorialTour(string seenKey, IReadOnlyList<TutorialVisit> visits)
{
    public bool IsSeen => SettingsManager.Instance[seenKey].AsBool;

    public TutorialVisit NextVisit => visits[Math.Clamp(VisitsOf(seenKey).AsInt, 0, visits.Count - 1)];

    /// <summary>How many parts the user has had.</summary>
    private static SettingsManager.Preference VisitsOf(string seenKey) => SettingsManager.Instance[seenKey + "-visits"];

    /// <summary>The tour begins anew.</summary>
    public static void Forget(string seenKey)
    {
        SettingsManager.Instance[seenKey].AsBool = false;
        VisitsOf(seenKey).AsInt = 0;
    }

    /// <summary>Whether this step belongs to the visit after the next one.</summary>
    public bool EndsBefore(int step) => VisitsOf(seenKey).AsInt + 1 is var next && next < visits.Count && visits[next].FirstStep == step;

    /// <returns>Whether there is more to tell at the next visit.</returns>
    public bool EndVisit()
    {
        var next = VisitsOf(seenKey).AsInt + 1;
        if (next >= visits.Count) return false;
        VisitsOf(seenKey).AsInt = next;
        SettingsManager.Instance.Save();
        return true;
    }
}
