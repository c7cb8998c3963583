using System.Globalization;

namespace Zendria.Client.Services.Localisation;

public static class LocUtil
{
    /// <summary>A place in a table, as in "5th". Languages with endings list them by the last digit, from 0.</summary>
    public static string GetOrdinal(int place)
    {
        var endings = LocMan.Get("ORDINAL_ENDINGS").Split('|');
        var last = place / 10 % 10 == 1 ? 0 : place % 10;
        return place.ToString(CultureInfo.InvariantCulture) + endings[last < endings.Length ? last : 0];
    }

    /// <summary>The localised name of a division; one that the language doesn't know keeps its own.</summary>
    public static string GetDivisionName(string divisionName)
    {
        var key = "DIVNAME_" + divisionName.ToUpperInvariant().Replace(' ', '_');
        return LocMan.Contains(key) ? LocMan.Get(key) : LocMan.Format("DIVNAME_GENERIC", divisionName);
    }
}
