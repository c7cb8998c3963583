/*
 * Stands in for a match session and counts the calls to Update and Stop. Rules, team and formation
 * throw, so a test whose code reads them fails at once instead of working with made-up values.
 */
using Zendria.Client.MatchNetwork;

namespace Zendria.Client.Tests.Ui;

/// <summary>Counts how the hub drives it.</summary>
internal sealed class TestSession : IMatchSession
{
    public int Updates { get; private set; }

    public int Stops { get; private set; }

    public GameRules ServerRules => throw new NotSupportedException();

    public UserTeam Team => throw new NotSupportedException();

    public TeamFormation DefaultFormation => throw new NotSupportedException();

    public IReadOnlyDictionary<string, int> GetAvailableStickers() => new Dictionary<string, int>();

    public void ReloadScoreboard() { }

    public void Update() => Updates++;

    public void Stop() => Stops++;
}
