/*
 * Reads the options and then either prints help or scene names, saves contact sheets, or opens a
 * window with the gallery. Bad options and unknown scenes end with code 2, the other paths with 0.
 */
using Zendria.Engine.Hosting;
using Zendria.Gallery.Match;

if (args.Contains("--help"))
{
    Console.WriteLine(GalleryOptions.Help);
    return 0;
}

GalleryOptions options;
try
{
    options = GalleryOptions.Parse(args);
}
catch (FormatException problem)
{
    Console.Error.WriteLine(problem.Message);
    return 2;
}

if (options.List)
{
    foreach (var known in GalleryScenes.All) Console.WriteLine(known.Name);
    return 0;
}

// Fixture and side are static, so they are set before sheets or scenes can read them.
SampleFixture.Choose(options.Fixture);
if (options.Away) SampleFixture.Side = UserSide.Away;
var scene = options.Scene == null ? null : GalleryScenes.Find(options.Scene);
if (options.Scene != null && scene == null)
{
    Console.Error.WriteLine($"There is no scene \"{options.Scene}\". --list names them.");
    return 2;
}

// Contact sheets return here, before the window host is created.
if (options.Sheets != null)
{
    new ContactSheets(options.Sheets, options).Save();
    return 0;
}

// A screenshot or an album needs no visible window, so either one makes it unseen.
using var host = new WindowHost(new WindowOptions("Zendria Gallery") { Size = options.Size, IsWide = true, FlatInMemory = options.Memory, IsUnseen = options.Screenshot != null || options.Album != null });
if (!host.IsSeen && options is { Screenshot: null, Album: null })
    Console.WriteLine("No display found: nobody can see the gallery or click. --help tells how it saves pictures.");
GalleryTexts.Load(host.App, options.Language);
var shell = host.App.System(static app => new GalleryShell(app));
if (scene != null) shell.Show(scene);
if (options.Album != null) host.App.System(_ => new Album(host, shell, options.Album));
// An album plays the scene even without the play option.
if (options.Play || options.Album != null) shell.Play();
if (options.Screenshot != null) host.App.System(_ => new Photographer(host, shell, options.Screenshot, options));
if (options.Time > 0) host.App.Graphics.FlatLayers.Add(new PictureTimer(host, options.Time, options.After));
host.Run();
return 0;
