/*
 * Plays the opening of an arena as a routine over about four seconds. OnUnlock starts it unless it
 * is running; each frame then moves a phase towards 1, reads the flash from its curve and lets
 * Pose apply the rest. OpenUp swaps the locked look for the open one in the middle of the flash.
 * While unlocking is true, the routine owns the card's angle, scale and opacity.
 */
using System.Collections;
using Zendria.Engine.Audio;

namespace Zendria.Client.FrontEnd.Arenas;

// A new arena: the card trembles, grows, flashes white, and is open.
public sealed partial class ArenaItem
{
    private const float UnlockingTime = 4, ShakingSpeed = 100, ShakingAngle = 15;

    private static readonly Curve s_shaking = new((0, 0), (0.1f, 0.12f), (0.45f, 0.5f), (0.56f, 0), (1, 0));
    private static readonly Curve s_scale = new((0, 0), (0.42f, -0.06f), (0.52f, 0.14f), (0.62f, -0.02f), (0.72f, 0.03f), (0.85f, 0), (1, 0));
    // Even at its brightest, one sees what it is that opens.
    private static readonly Curve s_flashing = new((0, 0), (0.4f, 0.08f), (0.52f, 0.5f), (0.66f, 0), (1, 0));

    /// <summary>Beams behind the card.</summary>
    public Image backFlareImage { get => Need(field); set; }

    public AudioSource unlockingSound { get => Need(field); set; }

    /// <summary>Flies apart when the arena opens.</summary>
    public BrokenLock BrokenLock { get => Need(field); set; }

    public bool unlocking { get; private set; }

    public void OnUnlock()
    {
        if (!unlocking) StartRoutine(UnlockingAnimation());
    }

    private IEnumerator UnlockingAnimation()
    {
        unlocking = true;
        var tutorial = UIManager.instance?.tutorialRunner;
        tutorial?.EnableBlocker(null);
        unlockingSound.Play();
        lockIcon.Hide();
        if (!justForShow) progressShutter?.Hide();
        backFlareImage.Object.SetActive(true);
        // Remembered because the card moves in front of its siblings for the show and must return
        // to its place in the row afterwards.
        var place = Object.SiblingIndex;
        Object.SiblingIndex = int.MaxValue;
        arenaIcon.Material = new Material(FlatShaders.Flash);
        var (phase, lastFlash, isOpen) = (0f, -1f, false);
        while (phase < 1)
        {
            phase += App.Clock.Delta / UnlockingTime;
            var flash = s_flashing.Evaluate(phase);
            // The first fall of the flash, just after 0.52 of the time or 2.08 seconds, opens the
            // card while the brightness covers the change. Starting lastFlash at -1 keeps the
            // first frame from counting as a fall.
            if (flash < lastFlash && !isOpen)
            {
                isOpen = true;
                OpenUp();
            }
            lastFlash = flash;
            Pose(phase, flash, isOpen);
            yield return null;
        }
        tutorial?.DisableBlocker();
        backFlareImage.Object.SetActive(false);
        arenaIcon.Material = null;
        Object.SiblingIndex = place;
        yield return null;
        // With forceLocked gone, pullData goes by the rating alone.
        unlocking = forceLocked = false;
    }

    private void OpenUp()
    {
        BrokenLock.Burst();
        ShowPlayer(true);
        if (justForShow)
        {
            // One plays from home, where the card flies next.
            StartFilm();
            return;
        }
        btnPlay.Object.SetActive(true);
        // ShowLocked has switched this off. Hiding the button at once then lets Show bring it in
        // from nothing.
        buttonShutter.responds = true;
        buttonGlow.SetActive(true);
        buttonShutter.InstantHide();
        buttonShutter.Show();
    }

    private void Pose(float phase, float flash, bool isOpen)
    {
        var shake = s_shaking.Evaluate(phase);
        // The curve peaks at 0.5, so the card tilts by about 0.5 * 15 = 7.5 at most, and is still
        // again from 0.56 on.
        arenaTransform.LocalAngles = new Vector3(0, 0, shake * MathF.Sin(phase * (shake + ShakingSpeed)) * ShakingAngle);
        arenaTransform.LocalScale = new Vector3(1 + s_scale.Evaluate(phase));
        // Until it opens, the card brightens with the flash: at 0.5 it is halfway from 0.6 to 1,
        // at 0.8.
        SetOpacity(isOpen ? 1 : float.Lerp(LockedOpacity, 1, Math.Clamp(flash, 0, 1)));
        backFlareImage.Color = Color.White.WithAlpha(flash);
        backFlareImage.Object.Rect.LocalScale = new Vector3(flash * flash);
        arenaIcon.Material?.SetFloat(FlatShaders.FlashFactor, flash);
    }
}
