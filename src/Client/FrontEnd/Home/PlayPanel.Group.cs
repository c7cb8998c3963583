using System.Globalization;
using Zendria.Client.Backend;
using Zendria.Client.FrontEnd.Divisions;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Home;

// Rounds end while the user is away: he is shown where that has taken him.
public sealed partial class PlayPanel
{
    private const int Unknown = -2;

    private static SettingsManager.Preference LastGroup => Known("lastGroupID");

    /// <summary>When its round has begun.</summary>
    private static SettingsManager.Preference LastOpening => Known("lastGroupOpening");

    private static SettingsManager.Preference LastDivision => Known("lastDivision");

    /// <summary>The news wait while a guide speaks: their screen would take his words away.</summary>
    /// <returns>Whether another screen tells the user about his new group.</returns>
    private static bool CheckForNewGroup()
    {
        if (Tutorial is { Running: true } || Session.MyGroup is not { } group || Session.MyDivision is not { } division) return false;
        var known = LastDivision.AsString.Length > 0 ? LastDivision.AsInt : Unknown;
        var isNews = (LastGroup.AsString.Length > 0 && LastGroup.AsString != group.Id) || (known >= -1 && known != division.Id);
        // It was the clock that went back to the last season.
        if (string.CompareOrdinal(OpeningOf(group), LastOpening.AsString) < 0) isNews = false;
        Remember(group);
        if (!isNews || StaticData.introMode || !UIManager.HasPanel("divisions")) return false;
        EngineLog.Info("Should animate division change!");
        UIManager.PushPanel("divisions", new Dictionary<string, object?>
        {
            [DivisionsPanel.KEY_Start] = known, [DivisionsPanel.KEY_Target] = division.Id, [DivisionsPanel.KEY_Animate] = true, [DivisionsPanel.KEY_ShowMessage] = true,
        });
        return true;
    }

    // On each server he is in another group: to go from one to the other is no climb.
    private static SettingsManager.Preference Known(string what) => SettingsManager.Instance[$"user.{what}{SavedLogin.Here}"];

    private static void Remember(Group group)
    {
        var now = (group.Id, group.DivisionId.ToString(CultureInfo.InvariantCulture), OpeningOf(group));
        if (now == (LastGroup.AsString, LastDivision.AsString, LastOpening.AsString)) return;
        (LastGroup.AsString, LastDivision.AsString, LastOpening.AsString) = now;
        // At once: whoever closes the game the hard way still hears where his next round ends.
        SettingsManager.Instance.Save();
    }

    private static string OpeningOf(Group group) => group.OpeningTime.ToString("s", CultureInfo.InvariantCulture);
}
