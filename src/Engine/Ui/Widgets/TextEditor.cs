/*
 * Keeps one line of text and edits it by position, in UTF-16 units. Caret and Anchor span the
 * selection and are equal when nothing is selected. Typing, pasting and deleting all go through
 * Insert, which replaces the selection, while caret moves end in Place, which keeps the caret
 * inside the text.
 */
using System.Globalization;

namespace Zendria.Engine.Ui;

/// <summary>A line of text with a caret and a selection. It knows no keys and draws nothing.</summary>
internal sealed class TextEditor
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The selection's other end.</summary>
    public int Anchor { get; private set; }

    /// <summary>Longest text; 0 for any length.</summary>
    public int Limit { get; set; }

    public (int Start, int End) Selection => (Math.Min(Caret, Anchor), Math.Max(Caret, Anchor));

    public string SelectedText => Text[Selection.Start..Selection.End];

    /// <summary>
    /// The caret stays where it was if the new text reaches that far, and the selection is dropped.
    /// </summary>
    public void Reset(string text)
    {
        Text = Cut(text, Limit);
        Caret = Anchor = Math.Min(Caret, Text.Length);
    }

    public void Insert(ReadOnlySpan<char> typed)
    {
        var (start, end) = Selection;
        var rest = string.Concat(Text.AsSpan(0, start), Text.AsSpan(end));
        // The room left counts without the selection, which is about to go. With Limit 5 and five
        // letters kept it is 0, and the last argument makes that mean "nothing" instead of "any
        // length".
        var added = Cut(OneLine(typed), Limit > 0 ? Math.Max(0, Limit - rest.Length) : 0, Limit > 0);
        Text = rest.Insert(start, added);
        Caret = Anchor = start + added.Length;
    }

    /// <summary>Deletes the selection, or what lies between the caret and where it would move.</summary>
    public void Delete(int direction, bool word)
    {
        // With nothing selected, the move selects what is to go. At an end of the text it selects
        // nothing, so Insert changes nothing.
        if (Caret == Anchor) Move(direction, word, select: true);
        Insert("");
    }

    public void Move(int direction, bool word, bool select)
    {
        var (start, end) = Selection;
        // A selection from 2 to 5 collapses to 2 on the way left and to 5 on the way right,
        // without a further step.
        if (!select && start != end) Place(direction < 0 ? start : end, false);
        else Place(word ? NextWord(direction) : NextCharacter(direction), select);
    }

    public void Place(int caret, bool select)
    {
        Caret = Math.Clamp(caret, 0, Text.Length);
        if (!select) Anchor = Caret;
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    private int NextCharacter(int direction)
    {
        if (direction > 0) return Caret + StringInfo.GetNextTextElementLength(Text, Caret);
        // Text elements can only be measured forwards, so the one before the caret is found by
        // walking from the start.
        var at = 0;
        while (at < Caret)
        {
            var next = at + StringInfo.GetNextTextElementLength(Text, at);
            if (next >= Caret) return at;
            at = next;
        }
        return 0;
    }

    /// <summary>
    /// Passes what separates words, then one word. In "ab, cd" it goes right from 2 to 6, and left
    /// from 6 to 4.
    /// </summary>
    private int NextWord(int direction)
    {
        var at = Caret;
        var inWord = false;
        for (; direction > 0 ? at < Text.Length : at > 0; at += direction)
        {
            var letter = char.IsLetterOrDigit(Text[direction > 0 ? at : at - 1]);
            if (inWord && !letter) break;
            inWord |= letter;
        }
        return at;
    }

    private static string OneLine(ReadOnlySpan<char> typed)
    {
        Span<char> kept = new char[typed.Length];
        var count = 0;
        foreach (var letter in typed)
            if (!char.IsControl(letter)) kept[count++] = letter;
            else if (letter is '\n' or '\t') kept[count++] = ' ';
        return kept[..count].ToString();
    }

    // Never cuts a character in two.
    private static string Cut(string text, int limit, bool limited = false)
    {
        if (!limited && limit == 0 || text.Length <= limit) return text;
        // If the last unit kept would be the first half of a surrogate pair, the pair goes as a
        // whole: the result is one shorter than the limit.
        return limit > 0 && char.IsHighSurrogate(text[limit - 1]) ? text[..(limit - 1)] : text[..limit];
    }
}
