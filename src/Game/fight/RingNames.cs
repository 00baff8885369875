using System.Numerics;

namespace Clankdown.Game;

/// <summary>The names by which the display asks a fight and its robots for what belongs to the display.</summary>
public static class RingNames
{
    static RingView? View => FightView.Now as RingView;

    extension(TagTeamController fight)
    {
        public InitGame? m_objInitGame => (fight.View as RingView)?.Arena;
        public HUDScreen? m_objHud => (fight.View as RingView)?.Hud;
        public GameCamera? m_objGameCamera => (fight.View as RingView)?.Camera;
        public PostProcessing? m_PostProcessing => (fight.View as RingView)?.Picture;
        public InGameController? m_objIGMenu => (fight.View as RingView)?.Screens;
        public IngameNotificationController? m_notificationController => (fight.View as RingView)?.Banners;
        public Node? m_objconsumable => (fight.View as RingView)?.BuffPlace;
        public Node?[]? m_ptrConsumableButtons { get => (fight.View as RingView)?.BuffButtons; set => ((RingView)fight.View).BuffButtons = value; }
    }

    extension(AnimationController robot)
    {
        public AnimationEvents? m_animEvent => robot.Node.Get<AnimationEvents>();
        public SpecialCamera? MySpecialCamera => View?.Cameras.GetValueOrDefault(robot);
        public SpecialCamera? m_objSpecialCamera => robot.MySpecialCamera;
        public Camera? MySPCam => robot.MySpecialCamera?.MySpCam;
        public Camera? m_camSpCam => robot.MySPCam;
        public Light_State LState => robot.Lamps.State;
        public bool m_isPointEffectOn => robot.Lamps.Seconds > 0;
        public float m_fPointEffectTime => robot.Lamps.Seconds;
        public void SetLightState(Light_State next) => robot.Lamps.Switch(next);
        public void ShowPointEffect(float seconds, Vector4 color) => robot.Lamps.Light(seconds, color);

        Lamps Lamps => robot.Node.Get<Lamps>()!;
    }

    extension(RobotData robot)
    {
        public AnimationEvents m_animevent => robot.m_goRobot.Get<AnimationEvents>()!;
        public SpecialCamera m_objSPCam => robot.m_acRobot.MySpecialCamera!;
        public Node m_goSPCam => robot.m_objSPCam.Node.Parent!;
    }
}
