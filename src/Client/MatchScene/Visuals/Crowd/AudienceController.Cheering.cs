using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Crowd;

// Each spectator draws by his number, so that both users of a match see the same crowd.
public sealed partial class AudienceController
{
    /// <param name="length">Seconds.</param>
    /// <param name="lengthFuzziness">The share of the length by which the spectators differ.</param>
    public void Cheer(bool home, bool away, float length, float lengthFuzziness, int cheerType) =>
        Cheer(home, away, length, lengthFuzziness, _ => cheerType);

    /// <param name="chance">From 0 to 1: for the first posture.</param>
    public void CheerMix(
        bool home, bool away, float length, float lengthFuzziness, int cheerType, int otherType, float chance) =>
        Cheer(home, away, length, lengthFuzziness, draw => draw > chance ? otherType : cheerType);

    /// <param name="chance1">For the first posture.</param>
    /// <param name="chance2">For one of the first two.</param>
    public void CheerMix(
        bool home, bool away, float length, float lengthFuzziness, int cheerType, int otherType, int thirdType,
        float chance1, float chance2) => Cheer(
        home, away, length, lengthFuzziness, draw => draw > chance2 ? thirdType : draw > chance1 ? otherType : cheerType);

    public void ResetToIdle(bool home, bool away)
    {
        foreach (var number in Supporters(home, away)) _members[number].Rest();
    }

    /// <summary>Remembers how everybody moves, for <see cref="Recall"/>.</summary>
    public void Mark()
    {
        for (var i = 0; i < _members.Length; i++) _backup[i].copyFrom(_members[i]);
    }

    public void Recall()
    {
        for (var i = 0; i < _members.Length; i++) _members[i].copyFrom(_backup[i]);
    }

    private void Cheer(bool home, bool away, float length, float fuzziness, Func<float, int> choose)
    {
        var spread = length * fuzziness * 0.5f;
        foreach (var number in Supporters(home, away))
        {
            _members[number].Hold(
                choose(MatchDirector.DetRandom01(number)), length + MatchDirector.DetRandomRange(-spread, spread, number));
        }
    }

    private IEnumerable<int> Supporters(bool home, bool away)
    {
        for (var i = 0; i < _members.Length; i++)
        {
            if (i < audiencePerTeam ? home : away) yield return i;
        }
    }
}
