/*
 * Overwrites random bytes in a serialized match, loads the result and plays two turns with it.
 * Refusal by an exception is accepted, but a null reference or an index out of range fails the
 * test.
 */
namespace Zendria.Core.Tests.Simulation;

public sealed class DamagedDataTests
{
    [Fact]
    public void A_damaged_state_is_refused_or_can_be_played()
    {
        var random = new Random(1);
        var match = KickOff.ByHome();
        match.Kick("H1", 6, 10);
        var intact = match.SerializeDynamicDataToBinary(new ByteBuffer(), true, true).GetShrunken();
        for (var i = 0; i < 500; i++)
        {
            byte[] damaged = [.. intact];
            // Next(1, 5) gives one to four overwritten bytes, and the fixed seed repeats the same
            // damage in each run.
            for (var j = random.Next(1, 5); j > 0; j--)
                damaged[random.Next(damaged.Length)] = (byte)random.Next(256);

            var failure = Record.Exception(() => Play(MatchSnapshot.FromDynamicStateOnly(new ByteBuffer(damaged), match.Rules)));
            Assert.False(failure is NullReferenceException or IndexOutOfRangeException, $"{Convert.ToHexString(damaged)}\n{failure}");
        }
    }

    private static void Play(MatchSnapshot match)
    {
        TurnProcessor.Process(match, null, true);
        TurnProcessor.Process(match, null, true);
    }
}
