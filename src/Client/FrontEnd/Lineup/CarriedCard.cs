namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>The head of whoever is carried from the bench, over the pointer.</summary>
internal sealed class CarriedCard
{
    private const float Size = 130;

    // Over the finger, and over the head of the one whose place he may take.
    private static readonly Vector3 s_lift = new(0, 1.3f * Size, 0);

    public readonly Image Head;

    private readonly SceneObject _card;

    public CarriedCard(SceneObject screen)
    {
        _card = screen.AddPanel("Carried", Theme.Panels.Card).Centered(Anchor.Center, 0, 0, Size, Size).Object;
        Head = _card.AddImage("Head", null).Fill(8, 8, 8, 8);
        _card.AddComponent<CanvasGroup>(static group => group.CatchesPointer = false);
        _card.SetActive(false);
    }

    public void Follow(Vector2 pixel)
    {
        _card.SetActive(true);
        _card.Transform.Position = new Vector3(pixel, 0) + s_lift * _card.Transform.Scale.Y;
    }

    public void Hide() => _card.SetActive(false);
}
