namespace Clankdown.Game;

/// <summary>The dialogue box in which a foreman speaks over any screen, either in the middle or at the bottom.</summary>
public sealed class TierTauntScreen : BaseScreen
{
    TauntBox _center = null!, _bottom = null!;

    /// <summary>Whether the player has not closed the box yet. The screen below may have changed meanwhile.</summary>
    public bool bTauntActive { get; private set; }

    /// <summary>The cutscene that shows the foreman. It ends when the box is closed.</summary>
    public Film? Film { private get; set; }

    public override void GetAllHandler()
    {
        _center = new(m_Center["tauntBg"]);
        _bottom = new(m_Bottom["tauntBg"]);
        _center.CloseButton.Pressed = _bottom.CloseButton.Pressed = _ => CloseTaunt();
        HideBoxes();
    }

    public override void ShowScreen() { }

    /// <summary>Does nothing: the screen below handles the key.</summary>
    public override void BackButtonPressed() { }

    public void ShowTauntMsg(string? title, string message) => Speak(_center, m_Center, title, message);

    public void ShowBottomTauntMsg(string? title, string message) => Speak(_bottom, m_Bottom, title, message);

    public override void HideScreen()
    {
        Film?.End();
        HideBoxes();
        Node.On = false;
    }

    public void CloseTaunt()
    {
        HideScreen();
        bTauntActive = false;
        MenuSounds.Stop();
        PlayTap();
    }

    void Speak(TauntBox box, Node side, string? title, string message)
    {
        HideBoxes();
        Node.On = side["sentient_ai"].On = true;
        side.Find<Sprite>("sentient_ai").Name = $"ai_portrait_{Career.Playing.Works}";
        box.Show(title, message);
        bTauntActive = true;
    }

    void HideBoxes()
    {
        _center.Hide();
        _bottom.Hide();
        m_Center["sentient_ai"].On = m_Bottom["sentient_ai"].On = false;
    }
}
