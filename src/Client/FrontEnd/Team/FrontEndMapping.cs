/*
 * Looks up the portrait, body picture and description for a type of player by its tag. The table
 * is filled once, in the private constructor, and is read through Instance and the indexer.
 */
namespace Zendria.Client.FrontEnd.Team;

/// <summary>The pictures and the description that belong to a type of player.</summary>
public sealed class FrontEndMapping
{
    /// <summary>
    /// Portrait first, then body: Put takes them by position. Types of the same kind share these
    /// pictures and differ in their description.
    /// </summary>
    private static readonly string[] s_attacker = ["napad-glava-256-4444", "napad-telo-512-4444"];
    private static readonly string[] s_defender = ["odbrambo-glava-256-4444", "odbrambo-telo-512-4444"];
    private static readonly string[] s_playmaker = ["brisomo-glava-256-4444", "brisomo-telo-512-4444"];
    private static readonly string[] s_goalkeeper = ["golman-glava-256-4444", "golman-telo-512-4444"];

    private readonly Dictionary<string, Mapping> _mappings = [];

    private FrontEndMapping()
    {
        Put("atk00", s_attacker, "Ovo je obicni napadac.");
        Put("atk01", s_attacker, "Ovo je napadac se specijalnim sutom.");
        Put("atk02", s_attacker, "Ovo je napadac koji zna da dribla.");
        Put("atk03", s_attacker, "Ovo je napadac koji zna da saceka loptu.");
        Put("atk11", s_attacker, "Ovo je novi napadac.");
        Put("def00", s_defender, "Ovo je obicni odbrambeni.");
        Put("def01", s_defender, "Ovo je odbrambeni koji uklizuje.");
        Put("def02", s_defender, "Ovo je odbrambeni koji moze vise da trci.");
        Put("def11", s_defender, "Ovo je novi odbrambeni.");
        Put("mid00", s_playmaker, "Ovo je obicni Brisomo.");
        Put("mid01", s_playmaker, "Ovo je Brisomo koji zna da dribla.");
        Put("mid02", s_playmaker, "Ovo je Brisomo koji zna da prosledi loptu.");
        Put("mid03", s_playmaker, "Ovo je Brisomo koji zna brzo da doda.");
        Put("mid11", s_playmaker, "Ovo je novi Brisomo.");
        Put("glk00", s_goalkeeper, "Ovo je obicni golman.");
        Put("glk01", s_goalkeeper, "Ovo je golman koji zna da se baci.");
        Put("glk11", s_goalkeeper, "Ovo je novi golman.");
    }

    /// <summary>
    /// Has to stay below the picture arrays. Static initializers run in the order of the text, so
    /// further up the constructor would find the arrays null and fail.
    /// </summary>
    public static FrontEndMapping Instance { get; } = new();

    /// <summary>None for a type that isn't listed.</summary>
    public Mapping? this[string typeTag] => _mappings.GetValueOrDefault(typeTag);

    /// <summary>
    /// A tag may be listed once: Add throws on a second one, and since this runs while the class is
    /// initialized, its first use would fail.
    /// </summary>
    private void Put(string typeTag, string[] pictures, string description) =>
        _mappings.Add(typeTag, new Mapping(typeTag, pictures[0], pictures[1], description));

    /// <summary>
    /// Repeats the tag it is stored under, so a mapping can be passed on without its key.
    /// </summary>
    public sealed record Mapping(string TypeTag, string PortraitName, string BodyName, string Description);
}
