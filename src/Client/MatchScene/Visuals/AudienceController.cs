/*
 * Accepts calls about the crowd, with the home and away sides chosen by separate flags. The bodies
 * are empty, so a call returns at once and changes nothing in the scene.
 */
using Zendria.Engine.Scenes;

namespace Zendria.Client.MatchScene.Visuals;

/// <summary>Moves the crowd.</summary>
public sealed partial class AudienceController : Component
{
    public void Prepare() { }

    public void UpdateDensity() { }

    public void Cheer(bool home, bool away, float length, float lengthFuzziness, int cheerType) { }

    public void CheerMix(
        bool home, bool away, float length, float lengthFuzziness, int cheerType, int otherType, int thirdType, float chance1, float chance2) { }

    public void ResetToIdle(bool home, bool away) { }

    public void Mark() { }

    public void Recall() { }
}
