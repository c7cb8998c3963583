namespace Zendria.LocalBackend;

/// <summary>Ends a request with a text for the player. Nothing that the request has written stays.</summary>
public sealed class RefusedException(params IReadOnlyList<(string Name, string Text)> errors) : Exception(errors[0].Text)
{
    public RefusedException(string text) : this(("error", text))
    {
    }

    public IReadOnlyList<(string Name, string Text)> Errors => errors;

    public int HttpStatus { get; init; } = 200;

    /// <summary>The status that the client needs to see.</summary>
    public ReplyStatus Status { get; init; } = ReplyStatus.Failure;
}
