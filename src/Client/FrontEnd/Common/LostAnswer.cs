using System.Collections;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>Keeps a screen from loading for ever when the answer that it waits for got lost.</summary>
internal static class LostAnswer
{
    private const float Patience = 5;

    /// <summary>Asks again from time to time, until the answer is there.</summary>
    public static IEnumerator AskUntil(Func<bool> isThere, Action ask)
    {
        yield return Wait.Seconds(Patience);
        while (!isThere())
        {
            ask();
            yield return Wait.Seconds(Patience);
        }
    }
}
