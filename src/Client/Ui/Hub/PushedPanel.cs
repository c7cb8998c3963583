namespace Zendria.Client.Ui;

/// <summary>A screen that lies on others: the way back leads to the one below it.</summary>
public abstract class PushedPanel : ManagedPanel
{
    public override bool HandleBack()
    {
        UIManager.PopPanel();
        return true;
    }

    public void OnBack() => HandleBack();
}
