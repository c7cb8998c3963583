using Zendria.Client.FrontEnd.Friends;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.People;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>What the screens about other users have in common.</summary>
internal static class SocialBuilding
{
    // The badge of the first row sticks out above the list.
    private const float Overhang = 14;

    private const float MostScale = 1.6f;

    /// <summary>A ball that rolls while the backend thinks.</summary>
    public static Shutter AddBusyBall(this SceneObject parent, Vector2 anchor, float x, float size)
    {
        var place = parent.AddGroup("Busy").Centered(anchor, x, 0, size, size);
        place.AddIcon(IconSet.Ball).Object.AddComponent<RectSpinner>(static spinner => spinner.speed = 7);
        return place.AddShutter();
    }

    /// <summary>A picture and a text in the middle of a list that has nothing to show.</summary>
    public static (Shutter Sign, Label Text) AddEmptySign(this SceneObject parent, Icon icon, string text, TextStyle? style = null)
    {
        var (sign, label) = AddSign(parent, icon, text, style ?? Theme.Texts.Heading);
        return (sign.AddShutter(), label);
    }

    /// <summary>The same on a sheet that fills the list's place, and goes with it.</summary>
    public static (Shutter Sign, Label Text) AddEmptySheet(this SceneObject parent, Icon icon, string text)
    {
        var sheet = parent.AddPanel("Sheet", Theme.Panels.Card).Object;
        var label = AddSign(sheet, icon, text, Theme.Texts.CardTitle).Text;
        return (sheet.AddShutter(grows: false), label);
    }

    /// <summary>Rows about users, from edge to edge of the screen: the bar and whatever sticks out of a row lie in the margin.</summary>
    public static TList AddUserList<TList, T>(this SceneObject place, string name, Template row, Shutter emptySign) where TList : QovListContainer<T>, new() =>
        place.AddList<TList, T>(name, list =>
        {
            (list.listItemTemplate, list.itemSize, list.vSpacing) = (row, new Vector2(0, FriendRow.Height), 10);
            (list.fitsColumns, list.leastWidth) = (true, FriendRow.LeastWidth);
            list.paddingLeft = ScreenFrame.Margin;
            list.paddingRight = ScreenFrame.Margin;
            list.paddingTop = 10 + Overhang;
            list.paddingBottom = 16;
            (list.trackVisiblity, list.emptySign) = (true, emptySign);
            list.Object.WhenTurned(isWide => list.mostScale = isWide ? MostScale : 1);
        }).Fill(-ScreenFrame.Margin, 0, -ScreenFrame.Margin, -Overhang);

    /// <summary>A field to write in and a button that sends. Enter sends, too.</summary>
    public static InputField AddWritingRow(this SceneObject row, string hint, Icon icon, Action send, int limit = VorizaChatMessage.Longest)
    {
        var field = row.AddInputField<InputFieldSubmitOnly>("Text", hint, limit).Fill(0, 6, 112, 6);
        field.submitted += _ => send();
        row.AddCustomButton(icon, Theme.Buttons.Play, send).At(Anchor.Right, 0, 0, 96, 92);
        return field;
    }

    /// <summary>Lets the user go on typing. On a phone the keyboard would hide what he has just sent.</summary>
    public static void KeepTyping(this InputField field)
    {
        if (!field.App.Platform.IsPhone) field.Focus();
    }

    private static (SceneObject Sign, Label Text) AddSign(SceneObject parent, Icon icon, string text, TextStyle style)
    {
        var sign = parent.AddGroup("Empty").Centered(Anchor.Center, 0, 40, 560, 330);
        sign.AddIcon(icon).At(Anchor.Top, 0, 0, 170, 170);
        return (sign, sign.AddLabel("Text", text, style with { Size = 34, Smallest = 22, MostLines = 4 }).Row(184, 140, 0, 0));
    }
}
