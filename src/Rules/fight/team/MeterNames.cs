namespace Clankdown.Rules;

/// <summary>What a special meter needs from its robot's team.</summary>
public static class MeterNames
{
    extension(SpecialPowerMeter meter)
    {
        public void InitParam(RobotData robot)
        {
            meter.robotIndex = robot.robotIndex;
            meter.SetMaxSpp(ThisFight.OpensAllSpecials ? eSpecialPowerType.SP_3 : robot.m_objRobotInfo.m_objSpecialPower.MaxSPUnlockLevel);
        }
    }
}
