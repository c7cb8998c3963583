/*
 * Fades the crests and the arrow on the grass, each steered by a flag and a phase.
 * ShowGroundCrests and StartDirectionArrow set them going; OnFrame then calls FadeGroundCrests and
 * MoveDirectionArrow, which return at once while their flag is off. The crests' phase runs from 1
 * down to 0, the arrow's from 0 up to 1.
 */
using System.Numerics;
using Zendria.Engine.Graphics;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Client.MatchScene.Control;

// What appears on the grass for a moment: both crests at kick-off, and where to attack at each turn.
public sealed partial class DoZiriVadeded
{
    private const float CrestSeconds = 3;
    private const float ArrowSeconds = 2;
    private const float ArrowHeight = 0.11f;

    private bool _groundCrestsActive;
    private float _groundCrestsPhase;
    private bool _directionActive;
    private float _directionPhase;

    private void ShowGroundCrests()
    {
        (_groundCrestsActive, _groundCrestsPhase) = (true, 1);
        SetCrests(true);
    }

    private void FadeGroundCrests()
    {
        if (!_groundCrestsActive) return;
        _groundCrestsPhase -= App.Clock.Delta / CrestSeconds;
        // Settled before SetCrests, so the last call hides the crests.
        _groundCrestsActive = _groundCrestsPhase > 0;
        SetCrests(_groundCrestsActive);
    }

    private void SetCrests(bool shown)
    {
        foreach (var crest in (ReadOnlySpan<Engine.Graphics3D.MeshRenderer>)[homeGroundCrest, awayGroundCrest])
        {
            // A team without a crest has nothing to show.
            crest.Object.SetActive(shown && cameraMode != CameraMode.Penalty && crest.Material.MainTexture != null);
            crest.Material.Color = Color.White.WithAlpha(0.5f * _groundCrestsPhase);
        }
    }

    private void StartDirectionArrow()
    {
        (_directionActive, _directionPhase) = (true, 0);
        // The place is set only in MoveDirectionArrow; until then the arrow must not be seen where
        // it last stood.
        attackDirectionRenderer.Material.Color = TRANSPARENT_WHITE;
        attackDirectionRenderer.Transform.LocalRotation = Angles.About(Vector3.UnitY, IsHome ? 0 : 180);
        attackDirectionRenderer.Object.SetActive(true);
    }

    private void MoveDirectionArrow()
    {
        if (!_directionActive) return;
        _directionPhase += App.Clock.Delta / ArrowSeconds;
        // The penalty camera ends the arrow for good, while the crests are only hidden and may
        // return within their time.
        _directionActive = _directionPhase < 1 && cameraMode != CameraMode.Penalty;
        attackDirectionRenderer.Object.SetActive(_directionActive);
        var way = Theme.Motions.Smooth(_directionPhase);
        // On a field of length 20 the home side's arrow goes from row 16 to row 4, the other way
        // round for the away side.
        var share = EffectiveHomeSide ? float.Lerp(0.8f, 0.2f, way) : float.Lerp(0.2f, 0.8f, way);
        var place = FieldToWorldCoords(rules.FieldWidth / 2, share * rules.FieldLength);
        attackDirectionRenderer.Transform.LocalPosition = place with { Y = ArrowHeight };
        // The sine is 0 at both ends and 1 halfway, so the arrow is never more than a quarter
        // opaque.
        attackDirectionRenderer.Material.Color = new Color(0, 1, 0, 0.25f * MathF.Sin(MathF.PI * way));
    }
}
