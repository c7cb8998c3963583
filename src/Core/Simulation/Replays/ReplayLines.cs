namespace Zendria.Core.Simulation.Replays;

/// <summary>Walks over the lines of a recording. Blank lines may stand before a record, never inside one.</summary>
internal sealed class ReplayLines(string[] lines, int position)
{
    private int _position = position;

    /// <returns>The first line of the next record; none at the end.</returns>
    public string? NextRecord()
    {
        while (_position < lines.Length && string.IsNullOrWhiteSpace(lines[_position]))
            _position++;

        return _position < lines.Length ? lines[_position++] : null;
    }

    public string NextLine() => _position < lines.Length
        ? lines[_position++]
        : throw new InvalidDataException("The replay ends in the middle of a turn.");
}
