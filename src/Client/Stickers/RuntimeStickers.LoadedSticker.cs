namespace Zendria.Client.Stickers;

public sealed partial class RuntimeStickers
{
    /// <summary>A sticker with its pictures, and how many of it the user may send in this match.</summary>
    public sealed class LoadedSticker
    {
        private const string Folder = "DataFiles/stickers/";

        public LoadedSticker(Sticker original)
        {
            Base = original;
            Thumbnail = DataWrangler.GetSprite($"{Folder}thumbs/{original.Tag}-thumb");
            AnimationSheet = DataWrangler.GetSprite(Folder + original.Tag);
            if (Thumbnail == null) EngineLog.Error($"Couldn't get thumbnail for sticker '{original.Tag}'");
            if (AnimationSheet == null) EngineLog.Error($"Couldn't get animation sheet for sticker '{original.Tag}'");
        }

        public Sticker Base { get; }

        public string Name => Base.Name;

        public string Tag => Base.Tag;

        public Sprite? Thumbnail { get; }

        public Sprite? AnimationSheet { get; }

        public bool Countable { get; set; }

        /// <summary>-1 for unlimited.</summary>
        public int Count { get; set; } = -1;

        /// <summary>
        /// Where a frame of the animation stands on its sheet: they run from the upper left, row by row. A sheet with too few rows begins
        /// again at its top.
        /// </summary>
        public Rect FindFrame(int frame)
        {
            var (column, row) = (frame % Base.FramesX, frame / Base.FramesX % Base.FramesY);
            var (width, height) = (1f / Base.FramesX, 1f / Base.FramesY);
            return new Rect(column * width, 1 - (row + 1) * height, width, height);
        }
    }
}
