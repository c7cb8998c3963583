using Zendria.Client.MatchScene.Control;

namespace Zendria.Client.MatchScene.Visuals.Labels;

/// <summary>Texts that float up from the pitch. Their colour tells whose success it was.</summary>
internal sealed class EventPopups(Template template, SceneObject container)
{
    private static readonly Color s_neutral = Color.Hex(0xFFE23C), s_own = Color.Hex(0x62FF4D), s_other = Color.Hex(0xFF5040);

    /// <param name="text">What happened. Only the side that did it sees more than the first line.</param>
    /// <param name="glowing">It earned experience.</param>
    /// <param name="team">Who did it: 0 home, 1 away, negative for nobody.</param>
    public PopupController Show(Camera camera, Vector3 position, string text, bool glowing, int team)
    {
        var popup = template.Instantiate<PopupController>(container);
        var (isNeutral, isOwn) = (team < 0 || !MatchDirector.ActivePlayerMode, team == MatchDirector.MyTeamID);
        (popup.startingPos, popup.myCamera) = (position, camera);
        popup.glowing = glowing && (isNeutral || isOwn);
        popup.SetTextColor(isNeutral ? s_neutral : isOwn ? s_own : s_other);
        popup.SetText(isNeutral || isOwn ? text : text.Split('\n')[0]);
        return popup;
    }

    /// <summary>What happened before another camera is old news.</summary>
    public void Clear()
    {
        foreach (var popup in container.Children.ToArray()) popup.Destroy();
    }
}
