namespace Zendria.LocalBackend.Bots;

/// <summary>Whoever asks a bot whether he is real gets the truth, in the language of his question.</summary>
public sealed class HonestAnswers(GameWorld world)
{
    private List<string> English => world.Data.Lines["honest"];

    // Games show what bots say in the user's own words, by this book. It also knows how to say it to somebody who asks in another language.
    private List<string> Polish => field ??= Translate(JsonText.ParseObject(Util.loadDataAsset("Languages/polish-phrases")));

    /// <returns>What a bot can say to this; none if nobody has asked.</returns>
    public List<string>? To(string message) => RealityQuestion.IsAsked(message, out var inPolish) ? inPolish ? Polish : English : null;

    private List<string> Translate(JObject book) => English.ConvertAll(line => (string)book["- " + line]!);
}
