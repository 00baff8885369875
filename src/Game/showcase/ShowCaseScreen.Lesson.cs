namespace Clankdown.Game;

/// <content>The tutorial's purchase. It can be thought over: the way back leads to the shop.</content>
public sealed partial class ShowCaseScreen
{
    static bool IsFirstPurchase => Course.IsIn(FTUE_CHECKPOINT.CHECKPOINT_1);

    void EndFirstPurchase()
    {
        DestroyRobotAndParticle();
        MenuLesson.OpenTeam.Begin();
    }
}
