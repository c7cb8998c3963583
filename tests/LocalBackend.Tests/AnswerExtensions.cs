using Answer = Zendria.LocalBackend.Http.Answer;

namespace Zendria.LocalBackend.Tests;

internal static class AnswerExtensions
{
    public static JObject Json(this Answer answer) => JsonText.ParseObject(answer.Body);

    /// <summary>The data of a success.</summary>
    public static JObject Data(this Answer answer) =>
        answer.Error() is { Length: > 0 } error ? throw new InvalidOperationException(error) : answer.Json().ObjectValue("data");

    /// <summary>The first error's text; empty for a success.</summary>
    public static string Error(this Answer answer) => answer.Json().ObjectValue("errors").Properties().FirstOrDefault()?.Value.StrValue() ?? "";
}
