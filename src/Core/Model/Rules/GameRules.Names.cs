/*
 * Checks player and team names, first against the limits of length and then against a list of
 * regex tests. The two Validate methods make sure that the rules themselves are valid, then hand
 * their own limits and tests to CheckName, which throws at the first thing wrong. The two Is
 * methods run the same checks and turn an exception into false.
 */
namespace Zendria.Core.Model;

public sealed partial class GameRules
{
    private RegexTest[]? _playerNameTests = RegexTest.CreateDefaults();
    private RegexTest[]? _teamNameTests = RegexTest.CreateDefaults();
    private int _playerNameLengthMin = 2;
    private int _playerNameLengthMax = 30;
    private int _teamNameLengthMin = 2;
    private int _teamNameLengthMax = 30;

    public (int Shortest, int Longest) TeamNameLengths => (_teamNameLengthMin, _teamNameLengthMax);

    /// <exception cref="NameValidationException"/>
    public void ValidatePlayerName(string name)
    {
        EnsureValid();
        CheckName("Player", name, _playerNameLengthMin, _playerNameLengthMax, _playerNameTests);
    }

    /// <exception cref="NameValidationException"/>
    public void ValidateTeamName(string name)
    {
        EnsureValid();
        CheckName("Team", name, _teamNameLengthMin, _teamNameLengthMax, _teamNameTests);
    }

    public bool IsPlayerNameValid(string name) => Passes(() => ValidatePlayerName(name));

    public bool IsTeamNameValid(string name) => Passes(() => ValidateTeamName(name));

    /// <summary>Leaves only the limits of length.</summary>
    public void ClearNameTests()
    {
        // CheckName skips the regex step when the array is null, so null means no tests.
        _playerNameTests = null;
        _teamNameTests = null;
    }

    private static bool Passes(Action check)
    {
        try
        {
            check();
            return true;
        }
        catch (Exception)
        {
            // False also comes back when the rules fail their own validation, not only when the
            // name is bad.
            return false;
        }
    }

    private void EnsureValid()
    {
        if (!Valid)
            validate();
    }

    private void CheckName(string kind, string name, int shortest, int longest, RegexTest[]? tests)
    {
        // Both limits are inclusive: with 2 and 30, names of 2 and of 30 characters pass.
        if (name.Length < shortest)
        {
            throw new NameValidationException(
                this, name, $"{kind} name is too short, minimum is {shortest}, got '{name}' (length {name.Length})");
        }

        if (name.Length > longest)
        {
            throw new NameValidationException(
                this, name, $"{kind} name is too long, maximum is {longest}, got '{name}' (length {name.Length})");
        }

        // Tests run in array order, and the first that fails supplies the message.
        if (tests?.FirstOrDefault(test => !test.checkString(name)) is { } failed)
            throw new NameValidationException(this, name, $"{kind} name regex failed : {failed.ErrorMessage}");
    }
}
