/*
 * Checks which chat lines RealityQuestion takes for the question whether the other player is a
 * person or a machine, and in which language it hears it. Two theories list lines that must be
 * heard, one for each language, and a third lists lines that use similar words for something else.
 */
using Zendria.LocalBackend.Bots;

namespace Zendria.LocalBackend.Tests;

public sealed class RealityQuestionTests
{
    /// <summary>
    /// IsAsked runs first in the tuple, so inPolish is set before it is read. Spelling, case and a
    /// missing question mark must not matter.
    /// </summary>
    [Theory]
    [InlineData("Are you a real person?")]
    [InlineData("are you real")]
    [InlineData("r u human")]
    [InlineData("u a bot??")]
    [InlineData("Hi Sam! You're a bot, right?")]
    [InlineData("are you, like, an AI")]
    [InlineData("Are you a kid or a computer?")]
    [InlineData("am I playing against a real player?")]
    [InlineData("Is there a real person behind this team?")]
    [InlineData("any real people here?")]
    [InlineData("real or bot?")]
    [InlineData("Bot?")]
    public void IsHeardInEnglish(string text) => Assert.Equal((true, false), (RealityQuestion.IsAsked(text, out var inPolish), inPolish));

    [Theory]
    [InlineData("Jesteś botem?")]
    [InlineData("jestes czlowiekiem")]
    [InlineData("Czy jesteś prawdziwy?")]
    [InlineData("czy ty w ogóle jesteś prawdziwą osobą?")]
    [InlineData("ty bot jesteś?")]
    [InlineData("gram z komputerem?")]
    [InlineData("Człowiek czy bot?")]
    [InlineData("Jest tu ktoś prawdziwy?")]
    public void IsHeardInPolish(string text) => Assert.Equal((true, true), (RealityQuestion.IsAsked(text, out var inPolish), inPolish));

    /// <summary>
    /// A keyword alone isn't enough: "robot" contains "bot", and "real" may belong to "fan". The
    /// language is ignored here.
    /// </summary>
    [Theory]
    [InlineData("real nice goal")]
    [InlineData("Can you robot dance?")]
    [InlineData("Are you a real fan of theirs?")]
    [InlineData("are you really ready?")]
    [InlineData("you played like a bot")]
    [InlineData("Are you at the computer?")]
    [InlineData("You're a machine!")]
    [InlineData("I lost against a bot yesterday")]
    [InlineData("Dobra robota!")]
    [InlineData("Jesteś prawdziwym mistrzem")]
    [InlineData("jesteś przy komputerze?")]
    [InlineData("Człowieku, co za gol!")]
    public void IsNotHeardInOtherTalk(string text) => Assert.False(RealityQuestion.IsAsked(text, out _));
}
