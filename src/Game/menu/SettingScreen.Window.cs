using System.Numerics;

namespace Clankdown.Game;

/// <content>Whole screen or window. Both can also change without this page, by a key or by the window's own edge.</content>
public sealed partial class SettingScreen
{
    const string Size = "window_";

    Toggle m_FullScreen = null!;
    (bool IsFull, Vector2 Size) _shownWindow;

    void FindWindow()
    {
        m_FullScreen = Part<Toggle>("FullScreen");
        m_FullScreen.Changed = toggle => ChangeWindow(() => GameWindow.IsFullScreen = toggle.IsOn);
        for (int i = 0; Search(i) is { } choice; i++)
            choice.Own<Toggle>().Changed = OnSizeChange;
    }

    void OnSizeChange(Toggle toggle)
    {
        if (toggle.IsOn)
            ChangeWindow(() => GameWindow.Resize(GameWindow.Choices[toggle.Node.Own<Button>().Index]));
    }

    void ChangeWindow(Action change)
    {
        if (!_isOpen)
            return;

        PlayTap();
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
        _isOpen = false;
        m_FullScreen.IsOn = _shownWindow.IsFull;
        IReadOnlyList<Vector2> sizes = GameWindow.Choices;
        m_Center.Search("window_sizes")?.On = sizes.Count > 1;         // on a small screen only one size would fit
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
