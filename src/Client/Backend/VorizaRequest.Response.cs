namespace Zendria.Client.Backend;

public abstract partial class VorizaRequest
{
    public delegate void ResponseHandler(Response response);

    /// <summary>What the caller of a request learns.</summary>
    /// <param name="reqID">The id that the submission returned.</param>
    /// <param name="success">The reply has done its work.</param>
    /// <param name="message">The first error, empty on success.</param>
    /// <param name="responseData">What the request has read.</param>
    /// <param name="forwardedData">What the caller gave along.</param>
    public sealed record Response(int reqID, bool success, string message, object? responseData, object? forwardedData)
    {
        /// <summary>The message in words for the player.</summary>
        public string Reason => ErrorText.Explain(message);
    }
}
