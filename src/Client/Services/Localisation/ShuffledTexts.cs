namespace Zendria.Client.Services.Localisation;

/// <summary>Numbered texts in a shuffled order that begins again at its end. Another number of texts is shuffled anew.</summary>
internal sealed class ShuffledTexts(string prefix)
{
    private int[] _order = [];
    private int _next;

    /// <summary>Empty if the language has none.</summary>
    public string GetOne()
    {
        var count = LocMan.Instance?.CountPrefixed(prefix) ?? 0;
        if (count == 0) return "";
        if (count != _order.Length)
        {
            (_order, _next) = ([.. Enumerable.Range(0, count)], 0);
            Util.Shuffle(_order);
        }
        var text = LocMan.Get($"{prefix}{_order[_next]:D3}");
        _next = (_next + 1) % count;
        return text;
    }
}
