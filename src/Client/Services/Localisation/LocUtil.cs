namespace Zendria.Client.Services.Localisation;

public static class LocUtil
{
    /// <summary>The localised name of a division; one that the language doesn't know keeps its own.</summary>
    public static string GetDivisionName(string divisionName)
    {
        var key = "DIVNAME_" + divisionName.ToUpperInvariant().Replace(' ', '_');
        return LocMan.Contains(key) ? LocMan.Get(key) : LocMan.Format("DIVNAME_GENERIC", divisionName);
    }
}
