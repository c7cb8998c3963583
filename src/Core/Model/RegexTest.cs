using System.Text.RegularExpressions;

namespace Zendria.Core.Model;

/// <summary>One test that a name has to pass.</summary>
/// <param name="expression">Searched for anywhere in the name.</param>
/// <param name="desiredResult">Whether the expression must be found or must not.</param>
public sealed class RegexTest(string expression, bool desiredResult, string errorMessage)
{
    public string Expression { get; } = expression;

    public bool DesiredResult { get; } = desiredResult;

    public string ErrorMessage { get; } = errorMessage;

    /// <summary>The tests that names have to pass unless the rules bring others.</summary>
    public static RegexTest[] CreateDefaults() =>
    [
        new(@"^[A-Za-z0-9 \.'_-]+$", true, "Name contains invalid characters, only A-Z, a-z, space, dot and dash are allowed."),
        new("^ +", false, "Name starts with spaces."),
        new(" +$", false, "Name ends with spaces."),
    ];

    /// <summary>Without backtracking no expression that comes with the rules can take for ever.</summary>
    public bool checkString(string text) =>
        Regex.IsMatch(text, WithStrictEnd(Expression), RegexOptions.NonBacktracking) == DesiredResult;

    /// <summary>"$" also matches before a line feed at the end, which would let one into a name.</summary>
    private static string WithStrictEnd(string expression) =>
        expression.EndsWith('$') && !expression.EndsWith(@"\$", StringComparison.Ordinal)
            ? expression[..^1] + @"\z"
            : expression;
}
