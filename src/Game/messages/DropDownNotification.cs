using System.Numerics;

namespace Clankdown.Game;

/// <summary>The panel that slides in from the right with one message after the other, below titles and balances. Some lead to their page.</summary>
public sealed class DropDownNotification : NotificationQueue
{
    const float MostWidth = 450;                                // of the words
    const float FromMiddle = 46;                                // a foreman's sign hangs there
    const float Beside = 100, Above = 30;                       // room around them: the star is in it
    const float LeastHeight = 56, FromEdge = 20, StarPlace = 34;

    Label label = null!;
    Sprite bg = null!;
    Node _star = null!;
    HitBox _box = null!;
    TweenPosition m_PanelTween = null!;
    Action? _lead;
    float stay_duration;

    protected override bool IsCovered => base.IsCovered || QuestMenuController.Instance?.AnyPanelOpened() == true;

    public string Text
    {
        set
        {
            label.Text = value;
            Fit();
        }
    }

    /// <summary>Makes room: what is shown leaves at once.</summary>
    public void Hold(bool isHeld)
    {
        IsHeld = isHeld;
        if (!isHeld || !IsShown)
            return;

        Cancel(PlayReverse);
        PlayReverse();
    }

    protected override void Show(notificationData message)
    {
        Text = message.msg;
        (stay_duration, _lead, _box.Enabled) = (message.stay_duration, message.Lead, message.Lead != null);
        m_PanelTween.Duration = message.down_duration;
        m_PanelTween.Finished = PlayForwardFinished;
        m_PanelTween.PlayForward();
    }

    protected override void OnCreate()
    {
        Node panel = Node["Top/panel"];
        label = panel.Find<Label>("label");
        (bg, _box, _star) = (panel.Own<Sprite>(), panel.Own<HitBox>(), panel["star"]);
        m_PanelTween = panel.Own<TweenPosition>();
        m_PanelTween.Enabled = false;
    }

    [Press("panel")]
    void Follow()
    {
        Globals.PlayMenuSound(eSoundName.X5_sfx_button_tap);
        _box.Enabled = false;
        _lead?.Invoke();
        Cancel(PlayReverse);
        PlayReverse();
    }

    void PlayForwardFinished()
    {
        m_PanelTween.Finished = null;
        After(stay_duration, PlayReverse);
    }

    void PlayReverse()
    {
        m_PanelTween.Finished = PlayReverseFinished;
        m_PanelTween.PlayReverse();
    }

    void PlayReverseFinished()
    {
        m_PanelTween.Finished = null;
        ShowNext();
    }

    /// <summary>The panel is as wide as its words; if there are many, they take more lines: titles on the left stay free.</summary>
    void Fit()
    {
        float most = MathF.Min(MostWidth, Screen.Size.X / 2 - FromMiddle - FromEdge - Beside);
        float width = MathF.Min(MathF.Ceiling(label.Width) + 1, most), height = label.HeightIn(width);
        label.Size = new(width, height);
        Vector2 panel = new(width + Beside, MathF.Max(height + Above, LeastHeight));
        bg.Size = _box.Size = panel;
        _star.Position = _star.Position with { X = StarPlace - panel.X / 2 };
        (m_PanelTween.From, m_PanelTween.To) = (m_PanelTween.From with { X = panel.X / 2 + FromEdge }, m_PanelTween.To with { X = -panel.X / 2 - FromEdge });
    }
}
