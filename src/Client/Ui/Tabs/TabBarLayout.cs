/*
 * Builds the tab bar, its buttons and their badges out of engine objects. Add comes first and
 * returns the TabSwitcher; AddTab then places a button in it and joins it to the bar, and AddBadge
 * hangs a bubble on such a button. Movement and state belong to TabSwitcher and
 * TabButtonController, which are only given their parts here.
 */
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.Ui;

/// <summary>The look of the tab bar and its buttons.</summary>
public static class TabBarLayout
{
    public const float Height = 138;

    /// <summary>
    /// A float, so that dividing a tabIndex by it keeps the fraction.
    /// </summary>
    private const float MostTabs = 5;

    public static TabSwitcher Add(SceneObject canvas)
    {
        var bar = canvas.AddPanel("Tab bar", Theme.Panels.Glass with { Radius = 0, Border = 0 }).Object;
        // Anchored along the canvas's whole lower edge, with a width delta of 0 to match its
        // width. The pivot at the bottom makes position 0 the shown place, from which TabSwitcher
        // slides the bar down.
        var rect = bar.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Anchor.BottomLeft, Anchor.BottomRight, Anchor.Bottom);
        (rect.AnchoredPosition, rect.SizeDelta) = (Vector2.Zero, new Vector2(0, Height));
        return bar.AddComponent<TabSwitcher>(static bar => bar.Room = bar.Object.AddColumn());
    }

    /// <summary>Adds a button for a screen, at the place of its tab.</summary>
    public static TabButtonController AddTab(this TabSwitcher bar, UITab tab, Icon icon, string text)
    {
        // Tab 2 spans 0.4 to 0.6 of the width. Indexes 0 to 4 fit inside the bar.
        var place = tab.tabIndex / MostTabs;
        var node = (bar.Room ?? bar.Object).AddGroup(text);
        (node.Rect.AnchorMin, node.Rect.AnchorMax) = (new Vector2(place, 0), new Vector2(place + 1 / MostTabs, 1));
        var button = node.AddComponent<TabButtonController>();
        // Has no picture and the default colour; it is there to catch the pointer.
        var area = node.AddImage("Area", null);
        (area.Color, area.CatchesPointer) = (default, true);
        // Starts at Alpha 0 to match a lowered button.
        button.myActiveIcon = node.AddPanel("Chosen", Theme.Panels.Ribbon).Fill(4, 8, 4, -22).Object.AddComponent<CanvasGroup>(static group => group.Alpha = 0);
        var lifted = node.AddGroup("Lifted");
        lifted.AddIcon(icon).Centered(Anchor.Center, 0, 16, 76, 76);
        // Only the icon is in this group, so the text and the ribbon stay in place when it rises.
        button.Lifted = lifted.Rect;
        button.myText = node.AddLabel("Text", text, Theme.Texts.Caption).At(Anchor.Bottom, 0, 14, 134, 34);
        (button.loweredColor, button.raisedColor, button.myTab) = (Theme.Colors.Stone, Theme.Colors.Snow, tab);
        node.AddComponent<Button>().Clicked += () =>
        {
            // Sounds even when OnClick then ignores the press.
            UIManager.PlayClick();
            button.OnClick();
        };
        bar.Add(button);
        return button;
    }

    /// <summary>Adds a badge to a button; the last one counts what waits in the inbox.</summary>
    public static void AddBadge(this TabSwitcher bar, TabButtonController button)
    {
        // Put inside the lifted group where there is one, so the badge moves with the icon.
        var bubble = (button.Lifted?.Object ?? button.Object).AddPanel("Badge", Theme.Panels.Badge).Centered(Anchor.TopRight, -14, -4, 48, 48).Object;
        bubble.AddComponent<CanvasGroup>();
        var shutter = bubble.AddComponent<Shutter>(static shutter =>
        {
            shutter.initialShown = false;
            shutter.animateWidth = true;
            shutter.animateHeight = true;
            shutter.speed = 5;
            (shutter.pulsePeriod, shutter.pulseRotate) = (3, 8);
        });
        var number = bubble.AddLabel("Number", "", Theme.Texts.Caption).Fill(4, 4, 4, 4);
        // Sits on the button's object, not on the bubble, which is switched off below.
        bar.inboxBadge = button.Object.AddComponent<BadgeController>(badge => (badge.numberText, badge.shutterAnimator) = (number, shutter));
        bubble.SetActive(false);
    }
}
