/*
 * Chooses by the command line which pictures to make, and finds all its targets from the asset
 * folder. Each named option makes one group and returns. Any other single argument is taken as a
 * folder for contact sheets, so the options have to be tested before it. Everything else falls
 * through to the full run at the end.
 */
using Zendria.Core.Foundation.Machine;
using Zendria.Pictures.Arenas;
using Zendria.Pictures.Crests;
using Zendria.Pictures.Garments;
using Zendria.Pictures.Icons;
using Zendria.Pictures.Kits;
using Zendria.Pictures.Packs;
using Zendria.Pictures.Players;
using Zendria.Pictures.Sheets;
using Zendria.Pictures.Stickers;
using Zendria.Pictures.Store;
using Zendria.Pictures.Title;

var assets = AssetFolder.Find();
// The list pattern matches only when the option is the sole argument.
if (args is ["--arenas"])
{
    ArenaPictures.Take(Path.Combine(assets, "DataFiles/arena-icons"));
    return;
}
if (args is ["--players"])
{
    PlayerPhotos.Take(Path.Combine(assets, "DataFiles/master-server/customization/front-end"));
    return;
}
if (args is ["--packs"])
{
    PackPhotos.Take(Path.Combine(assets, "Pictures/packs"));
    return;
}
if (args is ["--title"])
{
    TitlePhotos.Take(Path.Combine(assets, "Pictures"));
    return;
}
if (args is ["--icon"])
{
    ProgramIcon.Draw(Path.Combine(assets, "Pictures/icon.png"), Path.Combine(assets, "../src/Client/icon.ico"));
    // Ends here, as do the other options, so that the full redraw below isn't started too.
    return;
}
// Without arguments every drawn picture is drawn again; with a folder, contact sheets are saved there.
if (args is [var folder])
{
    CrestSheet.Save(Path.Combine(folder, "crests.png"));
    CrestSheet.SaveEmblems(Path.Combine(folder, "emblems.png"));
    IconSheet.Save(Path.Combine(folder, "icons.png"));
    StickerSheet.Save(Path.Combine(folder, "stickers.png"));
    StoreSheet.Save(Path.Combine(folder, "store.png"));
    return;
}

var resources = Path.Combine(assets, "DataFiles/master-server/customization/resources");
CrestPictures.Draw(resources);
// One layout serves both the kit pictures and the garments, so the two agree on where each part
// lies.
var layout = KitLayout.Load(Path.Combine(assets, "../art/kit-layout.json"));
new KitPictures(layout, resources).Draw();
new GarmentPictures(layout, Path.Combine(assets, "DataFiles/master-server/customization/front-end/preview-mappings")).Draw();
IconPictures.Draw(assets);
StickerPictures.Draw(Path.Combine(assets, "DataFiles/stickers"));
StorePictures.Draw(Path.Combine(assets, "DataFiles/store"));
StorePictures.DrawCards(Path.Combine(assets, "DataFiles/master-server/customization/front-end/cards"));
