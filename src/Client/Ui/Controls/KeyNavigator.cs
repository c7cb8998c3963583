using Zendria.Engine.Input;

namespace Zendria.Client.Ui.Controls;

/// <summary>Moves between controls by keys, in place of the toolkit, as long as it runs.</summary>
public abstract class KeyNavigator : Component
{
    protected EventSystem Events => EventSystem.Of(App);

    protected abstract void React(InputState input);

    protected static void GoTo(Control? control)
    {
        if (control is InputField field) field.Focus();
        else control?.Select();
    }

    // Every frame: one of another screen may just have ended.
    protected sealed override void OnFrame()
    {
        Events.SendsNavigation = false;
        if (Events.Reaches(Object)) React(App.Input);
    }

    protected sealed override void OnRunningChanged(bool running) => Events.SendsNavigation = !running;
}
