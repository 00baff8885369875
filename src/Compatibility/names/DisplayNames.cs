using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the display of a fight.</summary>
[EditorBrowsable(Never)]
public static class DisplayNames
{
    const string Left = "Left_Hud", Right = "Right_Hud";

    extension(TagTeamController)
    {
        [EditorBrowsable(Never)] public static Node? leftBar => Bars(Left);
        [EditorBrowsable(Never)] public static Node? rightBar => Bars(Right);
    }

    extension(AnimationController)
    {
        [EditorBrowsable(Never)] public static InGameController? hIGM => InGameController.InScene;
    }

    extension(RobotHealthSystem health)
    {
        [EditorBrowsable(Never)] public Slider? m_objRobot_Health_Bar => Bar(health, "HealthBar");

        /// <summary>The one that follows slowly.</summary>
        [EditorBrowsable(Never)] public Slider? m_objtmp_Health_Bar => Bar(health, "TmpHealthBar");

        /// <summary>In pixels.</summary>
        [EditorBrowsable(Never)] public float BarWidth => health.m_objRobot_Health_Bar?.Bar?.Size.X ?? 0;

        [EditorBrowsable(Never)] public float HealthPerPixcell => health.BarWidth > 0 ? health.m_objAPS.Armor / health.BarWidth : 0;
        [EditorBrowsable(Never)] public float minVisibleValue => health.BarWidth > 0 ? RingView.LeastPixels / health.BarWidth : 0;
    }

    extension(InGameController)
    {
        [EditorBrowsable(Never)] public static void PauseHUDTimer() => TagTeamController.Instance_TagteamController?.Time.pauseTimer = true;
        [EditorBrowsable(Never)] public static void ResumeHUDTimer() => TagTeamController.Instance_TagteamController?.Time.pauseTimer = false;
    }

    static Node? Bars(string side) => Node.Named("nguiHUD")?.Search(side);

    static Slider? Bar(RobotHealthSystem health, string name) =>
        Bars(health.m_objAnimController.IsPlayers ? Left : Right)?.Search(name)?.Get<Slider>();
}
