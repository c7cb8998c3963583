namespace Zendria.Support.Servers;

public static class AnswerExtensions
{
    public static JObject Json(this HttpAnswer answer) => JsonText.ParseObject(answer.Body);

    /// <summary>The data of a success.</summary>
    public static JObject Data(this HttpAnswer answer) =>
        answer.Error() is { Length: > 0 } error ? throw new InvalidOperationException(error) : answer.Json().ObjectValue("data");

    /// <summary>The first error's text; empty for a success.</summary>
    public static string Error(this HttpAnswer answer) => answer.Json().ObjectValue("errors").Properties().FirstOrDefault()?.Value.StrValue() ?? "";
}
