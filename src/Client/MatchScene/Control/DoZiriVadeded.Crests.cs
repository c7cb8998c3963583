using System.Collections;

namespace Zendria.Client.MatchScene.Control;

// Crests and kits are painted before the curtain opens.
public sealed partial class DoZiriVadeded
{
    private void PaintCrests() { }

    private IEnumerator WaitForPainters()
    {
        while (Views.Any(static view => view.custController is { ready: false })) yield return null;
        Log("Jersey rendering is done");
    }
}
