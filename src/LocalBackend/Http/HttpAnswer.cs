namespace Zendria.LocalBackend.Http;

/// <summary>What goes back to the client.</summary>
/// <param name="Delivered">To be called when all of it has left; none when nothing waits for that.</param>
public sealed record HttpAnswer(int HttpStatus, string Body, Action? Delivered = null);
