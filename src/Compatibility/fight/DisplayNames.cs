namespace Clankdown.Compatibility;

/// <summary>Ways from the robots of a fight to what the display shows of them, and to the clock of the fight.</summary>
public static class DisplayNames
{
    const string Left = "Left_Hud", Right = "Right_Hud";

    extension(TagTeamController)
    {
        public static Node? leftBar => Bars(Left);
        public static Node? rightBar => Bars(Right);
    }

    extension(AnimationController)
    {
        public static InGameController? hIGM => InGameController.InScene;
    }

    extension(RobotHealthSystem health)
    {
        public Slider? m_objRobot_Health_Bar => Bar(health, "HealthBar");

        /// <summary>The one that follows slowly.</summary>
        public Slider? m_objtmp_Health_Bar => Bar(health, "TmpHealthBar");

        /// <summary>In pixels.</summary>
        public float BarWidth => health.m_objRobot_Health_Bar?.Bar?.Size.X ?? 0;

        public float HealthPerPixcell => health.BarWidth > 0 ? health.m_objAPS.Armor / health.BarWidth : 0;
        public float minVisibleValue => health.BarWidth > 0 ? RingView.LeastPixels / health.BarWidth : 0;
    }

    extension(InGameController)
    {
        public static void PauseHUDTimer() => TagTeamController.Instance_TagteamController?.Time.pauseTimer = true;
        public static void ResumeHUDTimer() => TagTeamController.Instance_TagteamController?.Time.pauseTimer = false;
    }

    static Node? Bars(string side) => Node.Named("nguiHUD")?.Search(side);

    static Slider? Bar(RobotHealthSystem health, string name) =>
        Bars(health.m_objAnimController.IsPlayers ? Left : Right)?.Search(name)?.Get<Slider>();
}
