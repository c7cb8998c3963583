/*
 * Checks the values behind the settings: how they are limited, turned into text, read back as
 * another type and compared. Some tests take entries from the fixture's settings table and so
 * depend on the limits set there; others build a Preference of their own.
 */
namespace Zendria.Client.Tests.Services;

public sealed class MultiValTests : IDisposable
{
    private readonly PreferenceFixture _fixture = new();

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void Numbers_become_short_texts_within_their_limits()
    {
        var scale = _fixture.Settings["ingame.playerScale"];

        // The limits are 0.5 and 1, so 2 and 0.25 end at the nearer one. 2/3 gets just as many
        // digits as are needed to read back the same float.
        Assert.Equal("1", Assign(2));
        Assert.Equal("0.5", Assign(0.25f));
        Assert.Equal("0.6666667", Assign(2f / 3));

        string Assign(float value)
        {
            scale.AsFloat = value;
            return scale.AsString;
        }
    }

    [Fact]
    public void A_limited_value_takes_only_its_own_type()
    {
        var arena = _fixture.Settings["frontEnd.lastArena"];

        // The assignment is refused with a message instead of being rounded, so the old value 1
        // stays.
        arena.AsFloat = 0.5f;

        Assert.Equal("1", arena.AsString);
        Assert.Equal(["Assignment of Float value (0.5) to non-float (Integer) multival"], _fixture.Messages);
    }

    [Fact]
    public void A_limited_text_is_cut()
    {
        var text = new SettingsManager.Preference("a", "b", "", 0, "", 3) { AsString = "abcdef" };

        Assert.Equal("abc", text.AsString);
    }

    /// <summary>
    /// What can't be read falls back to the default "5", which as a flag is true because it isn't
    /// 0. " NO " is a flag but no number, hence 5 and false.
    /// </summary>
    [Theory]
    [InlineData("7.0", 7, true)]
    [InlineData("1,000", 1000, true)]
    [InlineData(" NO ", 5, false)]
    [InlineData("word", 5, true)]
    [InlineData("", 5, true)]
    [InlineData("0", 0, false)]
    public void Texts_are_read_kindly(string text, int number, bool flag)
    {
        var value = new SettingsManager.Preference("a", "b", "", 0, "5", MultiValType.String);
        value.AsString = text;

        Assert.Equal((number, flag), (value.AsInt, value.AsBool));
    }

    [Fact]
    public void Values_are_compared_by_their_type()
    {
        var color = _fixture.Settings["hud.myHoverColor"];
        var cyan = color.Options[1].Value;

        Assert.True(color.Equals(cyan) && color.Equals(10));
        color.AsString = "010";
        // "010" is another text than the option's, but still the number 10. A float doesn't match,
        // even with the same value.
        Assert.False(color.Equals(cyan));
        Assert.True(color.Equals(10));
        Assert.False(color.Equals(10f));
        Assert.Equal(new MultiVal(color), new MultiVal(color) { AsInt = 10 });
    }
}
