/*
 * Goal adds a centred trophy on its first read, which DummyPanel makes before it pushes this
 * panel, and InternalAwake adds the button that pops back.
 */
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.DevTools;

/// <summary>Where the flying element of <see cref="DummyPanel"/> arrives.</summary>
public sealed class DummyPanel2 : ManagedPanel
{
    public SceneObject Goal => field ??= Object.AddIcon(IconSet.Trophy).Centered(Anchor.Center, 0, 0, 400, 400).Object;

    public static void OnButtonClick() => UIManager.PopPanel();

    protected override void InternalAwake() =>
        Object.AddCustomButton("Back", "Back", Theme.Buttons.Normal, OnButtonClick).At(Anchor.Bottom, 0, 80, 360, 110);
}
