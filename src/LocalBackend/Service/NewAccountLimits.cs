namespace Zendria.LocalBackend.Service;

/// <summary>New teams cost nobody anything and stay for ever, so no address makes more of them than a group of friends needs.</summary>
internal sealed class NewAccountLimits(TimeProvider clock)
{
    private readonly PacedLimit _teams = new(clock, mostAtOnce: 30, minutesForOne: 30);

    /// <summary>Refused while too many have come from there, with the time until the next one.</summary>
    public void Check(string caller)
    {
        if (_teams.MinutesLeft(caller) is > 0 and var minutes)
            throw new RefusedException($"Many new teams have come from your network lately. You can start yours in {minutes} min. [{RefusalCode.ManyTeams}]") { HttpStatus = 429 };
    }

    /// <summary>One was made.</summary>
    public void Note(string caller) => _teams.Note(caller);
}
