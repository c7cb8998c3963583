namespace Zendria.Client.FrontEnd.Entry;

/// <summary>Jokes for those who wait, in a shuffled order that begins again at its end.</summary>
public static class LoadingLulz
{
    private const string Prefix = "LOADINGLULZ_";

    private static int[] s_order = [];
    private static int s_next;

    public static string GetOne()
    {
        var count = LocMan.Instance?.CountPrefixed(Prefix) ?? 0;
        if (count == 0) return "";
        if (count != s_order.Length)
        {
            s_order = [.. Enumerable.Range(0, count)];
            Random.Shared.Shuffle(s_order);
            s_next = 0;
        }
        return LocMan.Get($"{Prefix}{s_order[s_next++ % count]:D3}");
    }
}
