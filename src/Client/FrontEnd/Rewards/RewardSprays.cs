/*
 * Sets up confetti emitters for a card's fall and landing and for a fanfare, each time by applying
 * a preset from ConfettiLooks first and then its own values, which must come last to hold.
 */
using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>What falls with a card, and what flies up where it lands.</summary>
internal static class RewardSprays
{
    public static void Trail(Confetti confetti)
    {
        // Emission starts switched off, so the caller has to turn it on. One piece per 0.006
        // seconds, living at most 0.7, makes about 117, within the limit of 140.
        ConfettiLooks.Sparks(confetti);
        (confetti.maxParticles, confetti.emissionInterval, confetti.emissionEnabled) = (140, 0.006f, false);
        (confetti.ovalArea, confetti.outlineOnly, confetti.distanceBasedVelocity) = (false, false, false);
        (confetti.emissionArea, confetti.initalSpeed) = (new Vector2(RewardCard.Size.X * 0.45f, 60), 70);
        (confetti.maxSize, confetti.maxLifetime) = (34, 0.7f);
    }

    public static void Fanfare(Confetti confetti)
    {
        ConfettiLooks.Cannon(confetti, 90);
        (confetti.angleRangeStart, confetti.angleRangeEnd, confetti.angleMidpointWeight) = (0, 360, 0);
        (confetti.initalSpeed, confetti.maxLifetime, confetti.maxSize) = (2600, 2.6f, 40);
    }

    public static void Landing(Confetti confetti)
    {
        // Between 8 and 172 degrees the pieces fly upwards only, from a flat strip along the
        // card's lower edge, half its height below the centre.
        ConfettiLooks.Cannon(confetti, 90);
        (confetti.angleRangeStart, confetti.angleRangeEnd, confetti.angleMidpointWeight) = (8, 172, 0);
        (confetti.initalSpeed, confetti.maxLifetime, confetti.maxSize) = (1500, 1.6f, 26);
        (confetti.emissionCenter, confetti.emissionArea) = (new Vector2(0, -RewardCard.Size.Y / 2), new Vector2(RewardCard.Size.X * 0.45f, 4));
    }
}
