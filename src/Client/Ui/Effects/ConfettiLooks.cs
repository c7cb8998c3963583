/*
 * Fills in a Confetti for one kind of celebration at a time. Each look first sets the texture and
 * colours, mostly through UsePaper or UseLight, though Rain and Rays do it by hand, and then its
 * own numbers. No look resets what it doesn't name, so a confetti that already had another look
 * keeps leftovers of it. EffectBuilding.AddConfetti takes these methods as they are, except
 * Cannon, whose extra argument needs a lambda around it.
 */
namespace Zendria.Client.Ui.Effects;

/// <summary>The settings of the game's celebrations, to be handed to a new <see cref="Confetti"/>.</summary>
public static class ConfettiLooks
{
    /// <summary>
    /// One glow material, handed to each confetti that UseLight sets up. Paper, Rain and Rays leave
    /// the material alone.
    /// </summary>
    private static readonly Material s_light = new(FlatShaders.Glow);

    /// <summary>What all paper that flies is cut from.</summary>
    internal static readonly Gradient[] Paper =
    [
        .. new[] { Theme.Colors.Sun, Theme.Colors.Grass, Theme.Colors.Berry, Theme.Colors.Sky, Theme.Colors.Grape, Theme.Colors.Snow }
            .Select(static color => new Gradient((0, color), (0.85f, color), (1, color.WithAlpha(0)))),
    ];

    /// <summary>Paper that keeps falling from the upper edge of its element.</summary>
    public static void Shower(Confetti confetti)
    {
        // The sheet, colours, size and spin come from here; the lines below add only timing, place
        // and motion.
        UsePaper(confetti);
        (confetti.maxParticles, confetti.emissionInterval) = (160, 0.035f);
        (confetti.emissionCenter, confetti.emissionArea) = (new Vector2(0, 680), new Vector2(380, 20));
        (confetti.maxLifetime, confetti.gravity, confetti.airDrag) = (6.5f, new Vector2(0, -420), 0.09f);
        (confetti.initalSpeed, confetti.brownianMotion) = (60, new Vector2(26, 8));
    }

    /// <summary>A shot of paper to the upper left or right, for a burst of about eighty.</summary>
    public static void Cannon(Confetti confetti, float direction)
    {
        // Emission ends up switched off, so the caller has to set off the burst. The angles reach
        // 26 to either side: a direction of 60 gives 34 to 86.
        UsePaper(confetti);
        (confetti.maxParticles, confetti.emissionInterval, confetti.emissionEnabled) = (120, 0.003f, false);
        (confetti.angleRangeStart, confetti.angleRangeEnd, confetti.angleMidpointWeight) = (direction - 26, direction + 26, 0.7f);
        (confetti.initalSpeed, confetti.speedVariation) = (2900, 0.75f);
        (confetti.maxLifetime, confetti.gravity, confetti.airDrag) = (4, new Vector2(0, -620), 0.11f);
        confetti.brownianMotion = new Vector2(30, 10);
    }

    /// <summary>Glints that jump off an element's rim and die away.</summary>
    public static void Sparks(Confetti confetti)
    {
        // The area below is an outlined oval, so the glints begin on a rim and not inside it.
        UseLight(confetti, EffectArt.Spark, Theme.Colors.Sun, Theme.Colors.SunDeep);
        (confetti.maxParticles, confetti.emissionInterval) = (70, 0.02f);
        (confetti.ovalArea, confetti.outlineOnly, confetti.emissionArea) = (true, true, new Vector2(110));
        (confetti.distanceBasedVelocity, confetti.initalSpeed, confetti.airDrag) = (true, 260, 0.06f);
        (confetti.maxLifetime, confetti.maxSize, confetti.sizeVariation) = (0.9f, 24, 0.7f);
        confetti.gravity = new Vector2(0, -160);
    }

    /// <summary>Slow lights that wander over their element.</summary>
    public static void Fireflies(Confetti confetti)
    {
        // One light every 0.12 seconds for up to 4.5 seconds makes about 37 at once, just under
        // the limit of 40. A longer life or a shorter interval needs a higher limit.
        UseLight(confetti, EffectArt.Spark, Theme.Colors.Cream, Theme.Colors.Sun);
        (confetti.maxParticles, confetti.emissionInterval) = (40, 0.12f);
        (confetti.emissionArea, confetti.initalSpeed) = (new Vector2(330, 560), 20);
        (confetti.brownianMotion, confetti.airDrag) = (new Vector2(16), 0.04f);
        (confetti.maxLifetime, confetti.maxSize, confetti.sizeVariation) = (4.5f, 20, 0.6f);
    }

    /// <summary>Lights that flash up where they are, for metal and stones.</summary>
    public static void Glitter(Confetti confetti)
    {
        // With a speed of 0 the lights stay where they appear, and only the curves of UseLight
        // make them flash.
        UseLight(confetti, EffectArt.Spark, Theme.Colors.Snow, Theme.Colors.Cream);
        (confetti.maxParticles, confetti.emissionInterval) = (24, 0.09f);
        (confetti.initalSpeed, confetti.maxSpin, confetti.maxLifetime) = (0, 1.5f, 0.8f);
        (confetti.maxSize, confetti.sizeVariation) = (70, 0.5f);
    }

    /// <summary>Long drops over the whole screen.</summary>
    public static void Rain(Confetti confetti)
    {
        // Set by hand, since UseLight would add the glow material and a size curve that swells and
        // shrinks.
        confetti.particleTexture = EffectArt.Ray;
        // The colour never fades to nothing, so a drop is visible from its first moment to its
        // last.
        confetti.colorGradients = [new((0, Theme.Colors.Sky.WithAlpha(0.5f)), (1, Theme.Colors.Snow.WithAlpha(0.4f)))];
        confetti.maxParticles = 300;
        confetti.emissionInterval = 0.012f;
        confetti.aspectRatio = new Vector2(0.05f, 1);
        // Nothing falls until the caller switches emission on.
        confetti.emissionEnabled = false;
        (confetti.emissionCenter, confetti.emissionArea) = (new Vector2(60, 720), new Vector2(480, 30));
        (confetti.angleRangeStart, confetti.angleRangeEnd, confetti.directionBasedAngle) = (263, 265, true);
        // In 1.1 seconds this speed covers 1650 units, enough to carry a drop from its start near
        // 720 to below -900.
        confetti.initalSpeed = 1500;
        confetti.speedVariation = 0.2f;
        confetti.airDrag = 0;
        // A spin would turn the long drops away from the direction they fall in.
        confetti.maxSpin = 0;
        (confetti.maxLifetime, confetti.maxSize, confetti.sizeVariation) = (1.1f, 110, 0.5f);
    }

    /// <summary>Beams behind a reward.</summary>
    public static void Rays(Confetti confetti)
    {
        confetti.particleTexture = EffectArt.Ray;
        // Transparent at both ends, so that beams neither pop up nor vanish at once.
        confetti.colorGradients = [new((0, Theme.Colors.Cream.WithAlpha(0)), (0.4f, Theme.Colors.Cream.WithAlpha(0.6f)), (1, Theme.Colors.Cream.WithAlpha(0)))];
        (confetti.maxParticles, confetti.emissionInterval, confetti.aspectRatio) = (26, 0.12f, new Vector2(0.55f, 1));
        (confetti.ovalArea, confetti.outlineOnly, confetti.emissionArea) = (true, true, new Vector2(150));
        (confetti.distanceBasedVelocity, confetti.directionBasedAngle, confetti.initalSpeed) = (true, true, 60);
        (confetti.maxSpin, confetti.spinBothSides, confetti.airDrag) = (0, false, 0);
        (confetti.maxLifetime, confetti.maxSize, confetti.sizeVariation) = (2.6f, 210, 0.35f);
        confetti.sizeCurve = Curve.Ease(0.8f, 1.15f);
    }

    /// <summary>A few pieces that sail by, for a screen that waits.</summary>
    public static void Idle(Confetti confetti)
    {
        // Has to come first: the lines below overwrite the limit, interval, lifetime and gravity
        // that it sets.
        Shower(confetti);
        (confetti.maxParticles, confetti.emissionInterval, confetti.maxLifetime) = (36, 0.25f, 8);
        confetti.gravity = new Vector2(0, -320);
    }

    /// <summary>
    /// The sheet has a column for each frame and a row for each kind, just as EffectArt paints it.
    /// Both counts come from there, so a new kind needs no change here.
    /// </summary>
    private static void UsePaper(Confetti confetti)
    {
        (confetti.particleTexture, confetti.sheetSize) = (EffectArt.Paper, (EffectArt.PaperFrames, EffectArt.PaperKinds));
        (confetti.separateStripes, confetti.animationRepeats, confetti.colorGradients) = (true, 4, Paper);
        (confetti.maxSize, confetti.sizeVariation, confetti.maxSpin) = (29, 0.4f, 6);
    }

    private static void UseLight(Confetti confetti, Texture texture, Color from, Color to)
    {
        (confetti.particleTexture, confetti.particleMaterial) = (texture, s_light);
        // Fades in over the first fifth of the life, changes colour until 0.6 and then fades out.
        // At 0.4 the colour is half way between the two.
        confetti.colorGradients = [new((0, from.WithAlpha(0)), (0.2f, from), (0.6f, to), (1, to.WithAlpha(0)))];
        confetti.sizeCurve = new Curve((0, 0.3f), (0.25f, 1), (1, 0.2f));
    }
}
