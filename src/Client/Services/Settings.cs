/*
 * Names the numbers that choice preferences store and turns a preset colour into a Color.
 * SettingDefaults repeats these numbers in its options, and saved preferences hold them as text,
 * so renumbering a member changes what a stored choice means.
 */
namespace Zendria.Client.Services;

/// <summary>The values that preferences with a choice can have.</summary>
public static class Settings
{
    public enum ScreenOrientation
    {
        AutoRotate = 0,
        Portrait = 1,
        Landscape = 2,
    }

    public enum CrowdDensity
    {
        Off = 0,
        Sparse = 1,
        Normal = 2,
    }

    public enum PowersaveMode
    {
        MaxPerformance = 0,
        Auto = 1,
        MaxBattery = 2,
    }

    public enum PresetColors
    {
        Black = 0,
        Gray25 = 1,
        Gray50 = 2,
        Gray75 = 3,
        White = 4,
        Red = 5,
        Green = 6,
        Blue = 7,
        Yellow = 8,
        Pink = 9,
        Cyan = 10,
        Orange = 11,
        Brown = 12,
        Purple = 13,
    }

    public static class PresetColorMethods
    {
        /// <summary>
        /// Indexed by the value of PresetColors, so the order must follow the enum: Orange is 11
        /// and finds (1, 0.5, 0) at index 11.
        /// </summary>
        private static readonly Color[] s_presets =
        [
            new(0, 0, 0),
            new(0.25f, 0.25f, 0.25f),
            new(0.5f, 0.5f, 0.5f),
            new(0.75f, 0.75f, 0.75f),
            new(1, 1, 1),
            new(1, 0, 0),
            new(0, 1, 0),
            new(0, 0, 1),
            new(1, 1, 0),
            new(1, 0, 1),
            new(0, 1, 1),
            new(1, 0.5f, 0),
            new(0.6f, 0.3f, 0),
            new(0.5f, 0, 1),
        ];

        /// <summary>
        /// The cast isn't checked against the table: a number outside 0 to 13 throws, which matters
        /// for values read from a store.
        /// </summary>
        public static Color GetColor(PresetColors col) => s_presets[(int)col];
    }
}
