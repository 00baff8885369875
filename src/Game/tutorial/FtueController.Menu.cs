namespace Clankdown.Game;

/// <content>Lessons in the menu.</content>
public sealed partial class FtueController
{
    public FtueMenu? m_FtueMenu;
    public FTUE_CHECKPOINT_ANIM_STATES m_FtueCheckPointAnimStates;

    /// <summary>Before the second fight, and before the first promotion.</summary>
    public void checkpoint_1_1() { }
    public void checkpoint_4_1() { }
}
