namespace Clankdown.Game;

/// <content>The purchase in the tutorial. The player can still go back to the shop and choose another robot.</content>
public sealed partial class ShowCaseScreen
{
    static bool IsFirstPurchase => Course.IsIn(FTUE_CHECKPOINT.CHECKPOINT_1);

    void EndFirstPurchase()
    {
        DestroyRobotAndParticle();
        MenuLesson.OpenTeam.Begin();
    }
}
