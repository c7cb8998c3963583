/*
 * Turns the command line into options that only this class can set. Parse queues the arguments,
 * and Take handles one name at a time and removes its value from the same queue. An unknown name,
 * a missing value or a size without two parts throws with the help as its message. If an option is
 * repeated, the last one counts.
 */
namespace Zendria.Gallery.Shell;

public sealed record GalleryOptions
{
    /// <summary>
    /// Also the message of the exceptions below, so it has to keep step with the cases in Take and
    /// the defaults of the properties.
    /// </summary>
    public const string Help = """
        Shows the game's widgets and screens.

          --list               name them and end
          --scene NAME         open one (a part of its name is enough)
          --play               play its script
          --screenshot FILE    save a picture as PNG and end
          --after SECONDS      how long to wait before the picture or the measurement (1)
          --film COUNT         so many pictures, a twentieth of a second apart
          --every SECONDS      film at this distance instead, also while the script plays
          --album FOLDER       play the script, save a picture of each moment that it finds worth one, and end
          --sheets FILE        save all scenes whose names have the part side by side, without 3D, and end
          --fixture NUMBER     other teams and another stadium on the match pages: 1 to 4
          --away               play the away side on the match pages that stand still
          --language TAG       of the texts (en)
          --time COUNT         measure so many pictures and end
          --size WIDTHxHEIGHT  of the window, such as 540x960 for a tall one
          --memory             draw the interface without the graphics card
        """;

    public bool List { get; private set; }

    public string? Scene { get; private set; }

    public bool Play { get; private set; }

    public string? Screenshot { get; private set; }

    /// <summary>
    /// In seconds; the contact sheets turn it into steps.
    /// </summary>
    public float After { get; private set; } = 1;

    public int Film { get; private set; } = 1;

    /// <summary>
    /// Null unless --every is given, so that a reader can tell whether a distance was chosen.
    /// </summary>
    public float? Every { get; private set; }

    public string? Album { get; private set; }

    public string? Sheets { get; private set; }

    public string Language { get; private set; } = "en";

    /// <summary>
    /// Stays 0 without --fixture, which is none of the numbers in the help.
    /// </summary>
    public int Fixture { get; private set; }

    public bool Away { get; private set; }

    public int Time { get; private set; }

    /// <summary>
    /// Null leaves the size to the reader, such as 640x360 for the contact sheets.
    /// </summary>
    public (int Width, int Height)? Size { get; private set; }

    public bool Memory { get; private set; }

    /// <exception cref="FormatException">An argument isn't known or lacks its value.</exception>
    public static GalleryOptions Parse(string[] arguments)
    {
        var options = new GalleryOptions();
        // Shared with Take, so that the loop goes on after the values that were used up.
        var rest = new Queue<string>(arguments);
        while (rest.TryDequeue(out var name)) options.Take(name, rest);
        return options;
    }

    private void Take(string name, Queue<string> rest)
    {
        switch (name)
        {
            case "--list": List = true; break;
            case "--play": Play = true; break;
            case "--memory": Memory = true; break;
            case "--away": Away = true; break;
            case "--scene": Scene = Value(); break;
            case "--screenshot": Screenshot = Value(); break;
            // Text that isn't a number throws the parser's own FormatException, without the help.
            case "--after": After = float.Parse(Value()); break;
            case "--film": Film = int.Parse(Value()); break;
            case "--every": Every = float.Parse(Value()); break;
            case "--album": Album = Value(); break;
            case "--sheets": Sheets = Value(); break;
            case "--fixture": Fixture = int.Parse(Value()); break;
            case "--language": Language = Value(); break;
            case "--time": Time = int.Parse(Value()); break;
            case "--size":
                var parts = Value().Split('x');
                // 540x960 becomes (540, 960). The x must be a small letter, and there must be
                // exactly one.
                Size = parts.Length == 2 ? (int.Parse(parts[0]), int.Parse(parts[1])) : throw new FormatException(Help);
                break;
            default: throw new FormatException(Help);
        }

        // Takes the next argument whatever it looks like, so "--scene --play" asks for a scene
        // named "--play".
        string Value() => rest.TryDequeue(out var value) ? value : throw new FormatException(Help);
    }
}
