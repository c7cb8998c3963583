namespace Zendria.Client.FrontEnd.Team;

/// <summary>The pictures and the description that belong to a type of player.</summary>
public sealed class FrontEndMapping
{
    private static readonly string[] s_attacker = ["napad-glava-256-4444", "napad-telo-512-4444"];
    private static readonly string[] s_defender = ["odbrambo-glava-256-4444", "odbrambo-telo-512-4444"];
    private static readonly string[] s_playmaker = ["brisomo-glava-256-4444", "brisomo-telo-512-4444"];
    private static readonly string[] s_goalkeeper = ["golman-glava-256-4444", "golman-telo-512-4444"];

    private readonly Dictionary<string, Mapping> mappings = [];

    private FrontEndMapping()
    {
        put("atk00", s_attacker, "Ovo je obicni napadac.");
        put("atk01", s_attacker, "Ovo je napadac se specijalnim sutom.");
        put("atk02", s_attacker, "Ovo je napadac koji zna da dribla.");
        put("atk03", s_attacker, "Ovo je napadac koji zna da saceka loptu.");
        put("atk11", s_attacker, "Ovo je novi napadac.");
        put("def00", s_defender, "Ovo je obicni odbrambeni.");
        put("def01", s_defender, "Ovo je odbrambeni koji uklizuje.");
        put("def02", s_defender, "Ovo je odbrambeni koji moze vise da trci.");
        put("def11", s_defender, "Ovo je novi odbrambeni.");
        put("mid00", s_playmaker, "Ovo je obicni Brisomo.");
        put("mid01", s_playmaker, "Ovo je Brisomo koji zna da dribla.");
        put("mid02", s_playmaker, "Ovo je Brisomo koji zna da prosledi loptu.");
        put("mid03", s_playmaker, "Ovo je Brisomo koji zna brzo da doda.");
        put("mid11", s_playmaker, "Ovo je novi Brisomo.");
        put("glk00", s_goalkeeper, "Ovo je obicni golman.");
        put("glk01", s_goalkeeper, "Ovo je golman koji zna da se baci.");
        put("glk11", s_goalkeeper, "Ovo je novi golman.");
    }

    public static FrontEndMapping Instance { get; } = new();

    /// <summary>None for a type that isn't listed.</summary>
    public Mapping? this[string typeTag] => mappings.GetValueOrDefault(typeTag);

    private void put(string typeTag, string[] pictures, string description) =>
        mappings.Add(typeTag, new Mapping(typeTag, pictures[0], pictures[1], description));

    public sealed record Mapping(string TypeTag, string PortraitName, string BodyName, string Description);
}
