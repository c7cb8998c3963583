using Zendria.Core.Foundation;
using Zendria.Pictures.Crests;
using Zendria.Pictures.Icons;
using Zendria.Pictures.Kits;
using Zendria.Pictures.Sheets;

// Without arguments every picture is drawn again; with a folder, contact sheets are saved there.
if (args is [var folder])
{
    CrestSheet.Save(Path.Combine(folder, "crests.png"));
    CrestSheet.SaveEmblems(Path.Combine(folder, "emblems.png"));
    return;
}

var assets = AssetFolder.Find();
var resources = Path.Combine(assets, "DataFiles/master-server/customization/resources");
CrestPictures.Draw(resources);
new KitPictures(KitLayout.Load(Path.Combine(assets, "../art/kit-layout.json")), resources).Draw();
IconPictures.Draw(assets);
