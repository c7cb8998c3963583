using System.Globalization;

namespace Zendria.Client.FrontEnd.Standings;

// On its way to another place a name tag is lifted from the table, and tells how far it has come.
public sealed partial class GroupScoreItem
{
    private const float PopSpeed = 5, PopSize = 0.25f, RoomForPlace = 76;

    private float _pop;

    public PanelStyle liftedPlate { get => Need(field); set; }

    /// <summary>Whose name tag it is. He makes room for the place.</summary>
    public SceneObject Person { get => Need(field); set; }

    public SceneObject PlaceBadge { get => Need(field); set; }

    public Label PlaceText { get => Need(field); set; }

    public void Lift(int place)
    {
        (backgroundImage.Style, PlaceText.Text, _pop) = (liftedPlate, Number(place), 0);
        PlaceBadge.SetActive(true);
        Person.Rect.Stretch(RoomForPlace);
    }

    public void Land()
    {
        backgroundImage.Style = isHighlighted ? highlightedPlate : regularPlate;
        PlaceBadge.SetActive(false);
        Person.Rect.Stretch();
    }

    /// <summary>Each new place pops.</summary>
    public void ShowPlace(int place)
    {
        _pop = PlaceText.Text == Number(place) ? Math.Max(0, _pop - PopSpeed * App.Clock.Delta) : 1;
        PlaceText.Text = Number(place);
        PlaceBadge.Transform.LocalScale = new Vector3(1 + PopSize * _pop);
    }

    private static string Number(int place) => place.ToString(CultureInfo.InvariantCulture);
}
