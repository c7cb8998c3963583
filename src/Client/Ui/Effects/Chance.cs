namespace Zendria.Client.Ui.Effects;

/// <summary>Draws for effects, which never decide anything.</summary>
internal static class Chance
{
    /// <summary>Anything from one value to another.</summary>
    public static float Between(this Random random, float from, float to) => from + random.NextSingle() * (to - from);

    /// <summary>From a value down to what remains when the varying share is taken away.</summary>
    public static float UpTo(this Random random, float most, float variation) => random.Between(most * (1 - variation), most);

    public static float EitherSign(this Random random, float value) => random.Next(2) == 0 ? value : -value;
}
