/*
 * Keeps the full-screen toggle and the list of sizes in step with the real window. Toggles change
 * the window through ChangeWindow; OnStep notices when the window differs from _shownWindow and
 * calls ShowWindow to redraw.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <content>Full screen, and the size of the window. Both can also change while this page is open, by a key or by dragging the window's border.</content>
public sealed partial class SettingScreen
{
    const string Size = "window_";

    Toggle _fullScreen = null!;
    (bool IsFull, Vector2 Size) _shownWindow;

    void FindWindow()
    {
        _fullScreen = Part<Toggle>("FullScreen");
        _fullScreen.Changed = toggle => ChangeWindow(() => GameWindow.IsFullScreen = toggle.IsOn);
        // Stops at the first missing number, so the choices must be named window_0, window_1 and
        // so on without a gap.
        for (int i = 0; Search(i) is { } choice; i++)
            choice.Own<Toggle>().Changed = OnSizeChange;
    }

    void OnSizeChange(Toggle toggle)
    {
        // A toggle also reports being turned off; only the one turned on may resize.
        if (toggle.IsOn)
            ChangeWindow(() => GameWindow.Resize(GameWindow.Choices[toggle.Node.Own<Button>().Index]));
    }

    void ChangeWindow(Action change)
    {
        if (!_isOpen)
            return;

        change();
    }

    protected override void OnStep()
    {
        if (_isOpen && _shownWindow != (GameWindow.IsFullScreen, App.Current.Host.Window))
            ShowWindow();
    }

    void ShowWindow()
    {
        _shownWindow = (GameWindow.IsFullScreen, App.Current.Host.Window);
        // Lowered while the toggles are set below, so that ChangeWindow ignores the changes this
        // causes. It must be raised again at the end, or the toggles and OnStep would stay without
        // effect.
        _isOpen = false;
        _fullScreen.IsOn = _shownWindow.IsFull;
        IReadOnlyList<Vector2> sizes = GameWindow.Choices;
        m_Center.Search("window_sizes")?.On = sizes.Count > 1;         // nothing to choose on a small monitor
        for (int i = 0; Search(i) is { } choice; i++)
        {
            choice.On = i < sizes.Count;
            if (!choice.On)
                continue;
            choice.Search<Label>("Label").Text = GameWindow.NameOf(sizes[i]);
            choice.Own<Toggle>().IsOn = !_shownWindow.IsFull && sizes[i] == _shownWindow.Size;
        }
        _isOpen = true;
    }

    Node? Search(int size) => m_Center.Search(Size + size);
}
