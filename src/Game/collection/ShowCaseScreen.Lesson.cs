namespace Clankdown.Game;

/// <content>The tutorial's purchase. It can be thought over: the way back leads to the shop.</content>
public sealed partial class ShowCaseScreen
{
    static bool IsFirstPurchase => Globals.IsFTUEActive && FtueController.Instance.m_FtueCheckPoint == FTUE_CHECKPOINT.CHECKPOINT_1;

    static void Teach(FTUE_CHECKPOINT_STATES next)
    {
        FtueController.Instance.m_FtueCheckPointStates = next;
        FtueController.Instance.ProcessCheckPoint();
    }

    void EndFirstPurchase()
    {
        DestroyRobotAndParticle();
        FtueController.Instance.m_FtueCheckPoint = FTUE_CHECKPOINT.CHECKPOINT_2;
        Teach(FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_1);
    }
}
