using System.Globalization;

namespace Zendria.Client.FrontEnd.Home;

// Rounds end while the user is away: he is shown where that has taken him.
public sealed partial class PlayPanel
{
    private const int Unknown = -2;

    private static SettingsManager.Preference LastGroup => SettingsManager.Instance["user.lastGroupID"];

    private static SettingsManager.Preference LastDivision => SettingsManager.Instance["user.lastDivision"];

    /// <returns>Whether another screen tells the user about his new group.</returns>
    private static bool CheckForNewGroup()
    {
        if (StaticData.introMode || !UIManager.HasPanel("divisions") || Session.MyGroup is not { } group || Session.MyDivision is not { } division) return false;
        var known = LastDivision.AsString.Length > 0 ? LastDivision.AsInt : Unknown;
        if ((LastGroup.AsString.Length == 0 || LastGroup.AsString == group.Id) && (known < -1 || known == division.Id)) return false;
        EngineLog.Info("Should animate division change!");
        RememberGroup();
        UIManager.PushPanel("divisions", new Dictionary<string, object?> { ["start"] = known, ["target"] = division.Id, ["animate"] = true, ["message"] = true });
        return true;
    }

    private static void RememberGroup()
    {
        if (Session.MyGroup is not { } group) return;
        var now = (group.Id, group.DivisionId.ToString(CultureInfo.InvariantCulture));
        if (now == (LastGroup.AsString, LastDivision.AsString)) return;
        (LastGroup.AsString, LastDivision.AsString) = now;
        // At once: whoever closes the game the hard way still hears where his next round ends.
        SettingsManager.Instance.Save();
    }
}
