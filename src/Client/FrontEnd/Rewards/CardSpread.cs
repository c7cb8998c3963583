namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>Brings all cards of the list back into sight, side by side.</summary>
/// <param name="list">Its cards may lie anywhere.</param>
/// <param name="room">What they have to share above the list's lower edge.</param>
internal sealed class CardSpread(RewardsList list, Vector2 room)
{
    private const float Gap = 14, MostScale = 1.15f;

    private readonly (Vector2 Place, Vector3 Scale)[] _starts = [.. list.ItemControllers.Select(static card => (card.Object.Rect.AnchoredPosition, card.Object.Rect.LocalScale))];

    // With as many cards in each row as make them largest.
    private int Columns => Enumerable.Range(1, _starts.Length).MaxBy(ScaleIn);

    private int Rows => CountRows(Columns);

    /// <param name="way">0 where they were, 1 side by side.</param>
    public void Move(float way)
    {
        var i = 0;
        for (var row = 0; row < Rows; row++)
        {
            // Rows that are as equally full as they can be.
            var inRow = (_starts.Length + Rows - 1 - row) / Rows;
            for (var column = 0; column < inRow; column++, i++)
            {
                // One after the other, and each a little too far.
                var phase = Theme.Motions.Overshoot(way * 1.4f - 0.4f * i / _starts.Length);
                Place(i, new Vector2(column - (inRow - 1) / 2f, (Rows - 1) / 2f - row), phase);
            }
        }
    }

    private int CountRows(int columns) => (_starts.Length + columns - 1) / columns;

    private float ScaleIn(int columns)
    {
        var scale = (room / new Vector2(columns, CountRows(columns)) - new Vector2(Gap)) / RewardCard.Size;
        return Math.Min(MostScale, Math.Min(scale.X, scale.Y));
    }

    /// <param name="i">Number of the card.</param>
    /// <param name="step">Its way from the middle, in cards.</param>
    /// <param name="phase">How far it has come.</param>
    private void Place(int i, Vector2 step, float phase)
    {
        var rect = list.ItemControllers[i].Object.Rect;
        var scale = ScaleIn(Columns);
        var middle = new Vector2(list.myScroller!.Viewport.Rect.Width / 2, room.Y / 2) + step * (RewardCard.Size * scale + new Vector2(Gap));
        var corner = middle + new Vector2(-list.itemSize.X, list.itemSize.Y) * scale / 2;
        var target = corner - new Vector2(list.contentPanel.AnchoredPosition.X, RewardCard.Size.Y * list.scale);
        rect.AnchoredPosition = Vector2.Lerp(_starts[i].Place, target, phase);
        rect.LocalScale = Vector3.Lerp(_starts[i].Scale, new Vector3(scale, scale, 1), phase);
    }
}
