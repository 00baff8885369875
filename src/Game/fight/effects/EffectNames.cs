using System.Numerics;

namespace Clankdown.Game;

/// <summary>Extensions that give access to a robot's sparks, sounds and lamps.</summary>
public static class EffectNames
{
    extension(AnimationController robot)
    {
        public AnimationEvents m_animEvent => robot.Node.Own<AnimationEvents>();

        Lamps Lamps => robot.Node.Own<Lamps>();

        public void SetLightState(Light_State next) => robot.Lamps.Switch(next);
        public void ShowPointEffect(float seconds, Vector4 color) => robot.Lamps.Light(seconds, color);
    }

    extension(RobotConfig robot)
    {
        /// <summary>The clips of its lamps, by what they do: "Light_On" is "hazmat_on".</summary>
        public Dictionary<string, string> LightAnimNames
        {
            get
            {
                string name = robot.m_objRobotInfo.m_strRobotName;
                return Enum.GetNames<Light_State>().ToDictionary(state => state, state => name + state["Light".Length..].ToLowerInvariant());
            }
        }
    }
}
