namespace Clankdown.Game;

/// <summary>The names by which the display asks a fight and its teams for what belongs to the display.</summary>
public static class RingNames
{
    extension(TagTeamController fight)
    {
        RingView? Ring => fight.View as RingView;

        public HUDScreen? m_objHud => fight.Ring?.Hud;
        public GameCamera? m_objGameCamera => fight.Ring?.Camera;
        public PostProcessing? m_PostProcessing => fight.Ring?.Picture;
        public IngameNotificationController? m_notificationController => fight.Ring?.Banners;
        public Node? m_objconsumable => fight.Ring?.BuffPlace;
        public Node?[]? m_ptrConsumableButtons { get => fight.Ring?.BuffButtons; set => fight.Ring?.BuffButtons = value; }
    }

    extension(RobotData robot)
    {
        public AnimationEvents m_animevent => robot.m_goRobot.Get<AnimationEvents>()!;
        public SpecialCamera m_objSPCam => robot.m_acRobot.MySpecialCamera!;
        public Node m_goSPCam => robot.m_objSPCam.Node.Parent!;
    }
}
