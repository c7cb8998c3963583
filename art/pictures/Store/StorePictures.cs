/*
 * Paints the store's money pictures and, beside each, a text file with the points where it
 * glitters. Draw goes through All, has Paint render each drawing, saves it as a PNG and stores
 * SparkleMask's bytes for that same picture as Base64. DrawCards uses the same Paint, but shrinks
 * the result onto a coloured card, which it saves without a mask.
 */
using SkiaSharp;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Pictures.Store;

/// <summary>What the store shows of money, with the places where it glitters.</summary>
internal static class StorePictures
{
    private const int Size = 384;

    public static IReadOnlyDictionary<string, Action<SKCanvas>> All { get; } = new Dictionary<string, Action<SKCanvas>>
    {
        ["pouch"] = MoneyArt.Pouch, ["chest"] = MoneyArt.Chest, ["vault"] = MoneyArt.Vault, ["bonds"] = MoneyArt.Bonds,
    };

    public static void Draw(string folder)
    {
        foreach (var (name, draw) in All)
        {
            using var picture = Paint(draw);
            var path = Path.Combine(folder, $"details_dukats_{name}");
            PictureFile.Save(picture, path + ".png");
            File.WriteAllText(path + ".dat", Convert.ToBase64String(SparkleMask.Find(picture)) + "\n");
        }
    }

    /// <summary>Money as large tiles show it, among the cards of players.</summary>
    public static void DrawCards(string folder)
    {
        Save("Dezoz", MoneyArt.Chest, 0xFFFFE38A, 0xFFF2A92C);
        Save("Gems", MoneyArt.Bonds, 0xFFA9C8FF, 0xFF4B63D8);

        void Save(string name, Action<SKCanvas> draw, uint upper, uint lower)
        {
            using var money = Paint(draw);
            using var card = Card.Paint(new SKColor(upper), new SKColor(lower), isGolden: false, canvas => canvas.DrawReduced(money, SKRect.Create(40, 36, 240, 240)));
            PictureFile.Save(card, Path.Combine(folder, $"{name}-4444.png"));
        }
    }

    public static SKBitmap Paint(Action<SKCanvas> draw) => PictureFile.Paint(Size, Size, canvas =>
    {
        // Room for what lies beside the vessels.
        canvas.Scale(Size / (IconBrush.Box + 16));
        // The scale leaves 16 units beyond the icon's box; this shift puts 8 on the left and so 8
        // on the right, 4 above and 12 below.
        canvas.Translate(8, 4);
        draw(canvas);
    });
}
