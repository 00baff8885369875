namespace Clankdown.Game;

/// <summary>The dialogue box in which a foreman speaks over any screen, either in the middle or at the bottom.</summary>
public sealed class TierTauntScreen : BaseScreen
{
    TauntBox CenterBox => field ??= new(Node["Center"]);
    TauntBox BottomBox => field ??= new(Node["Bottom"]);

    /// <summary>Whether a foreman is speaking.</summary>
    public bool bTauntActive => Node.On;

    /// <summary>The cutscene that shows the foreman. It ends when the box is closed.</summary>
    public Film? Film { private get; set; }

    protected override void OnCreate() => HideBoxes();

    public override void ShowScreen() { }

    /// <summary>Does nothing: the screen below handles the key.</summary>
    public override void BackButtonPressed() { }

    /// <param name="works">The foreman's, from 0; null: those that are being played.</param>
    /// <param name="isLocked">Whether to show a lock beside the words.</param>
    public void ShowTauntMsg(string? title, string message, int? works = null, bool isLocked = false)
    {
        Speak(CenterBox, title, message, works);
        Node["LockedButton"].On = isLocked;
    }

    public void ShowBottomTauntMsg(string? title, string message) => Speak(BottomBox, title, message);

    public override void HideScreen()
    {
        Film?.End();
        HideBoxes();
        Node.On = false;
    }

    [Press("CloseBackGround")]
    public void CloseTaunt()
    {
        HideScreen();
        MenuSounds.Stop();
        MenuSounds.PlayTap();
    }

    void Speak(TauntBox box, string? title, string message, int? works = null)
    {
        HideBoxes();
        Node.On = true;
        box.Show(title, message, works ?? Career.Playing.Works);
    }

    void HideBoxes()
    {
        CenterBox.Hide();
        BottomBox.Hide();
    }
}
