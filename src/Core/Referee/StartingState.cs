/*
 * Holds a given state in up to six forms and writes the chosen ones into a match.
 * MatchReferee.Prepare calls ApplyTo after it has placed formations and ball, so with no form set
 * the match keeps its usual kick-off. A complete state shuts out the parts; without one, static
 * and dynamic data are each chosen on their own.
 */
namespace Zendria.Core.Referee;

/// <summary>What a match begins with instead of the kick-off. A complete state comes before its parts, JSON before binary.</summary>
public sealed class StartingState
{
    public JObject? Complete { get; init; }

    public ByteBuffer? CompleteBinary { get; init; }

    public JObject? Static { get; init; }

    public ByteBuffer? StaticBinary { get; init; }

    public JObject? Dynamic { get; init; }

    public ByteBuffer? DynamicBinary { get; init; }

    internal void ApplyTo(MatchSnapshot match)
    {
        if (Complete != null)
        {
            match.DeserializeCompleteStateFromJSON(Complete);
        }
        else if (CompleteBinary != null)
        {
            match.DeserializeCompleteStateFromBinary(CompleteBinary.Rewind());
        }
        else
        {
            // The two may differ in form: with Static and DynamicBinary set, the first is read
            // from JSON and the second from binary.
            ApplyStatic(match);
            ApplyDynamic(match);
        }
    }

    private void ApplyStatic(MatchSnapshot match)
    {
        if (Static != null)
        {
            match.DeserializeStaticDataFromJSON(Static);
        }
        else if (StaticBinary != null)
        {
            match.DeserializeStaticDataFromBinary(StaticBinary.Rewind());
        }
    }

    private void ApplyDynamic(MatchSnapshot match)
    {
        if (Dynamic != null)
        {
            match.DeserializeDynamicDataFromJSON(Dynamic);
        }
        else if (DynamicBinary != null)
        {
            match.DeserializeDynamicDataFromBinary(DynamicBinary.Rewind());
        }
    }
}
