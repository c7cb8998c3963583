/*
 * Fixes the generic list to loaded stickers, for the picker.
 */
using Zendria.Client.Stickers;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.MatchScene.Control.Talk;

public sealed class StickerList : QovListContainer<RuntimeStickers.LoadedSticker>;
