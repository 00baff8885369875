namespace Clankdown.Game;

/// <summary>Changes a robot's materials, to show a shield or its team's synergy.</summary>
public static class RobotPaint
{
    /// <summary>A texture that shows nothing.</summary>
    public const string Blank = "Atlases/dummy";

    /// <summary>What the armour shows. A shield covers a synergy.</summary>
    public const string Shield = "ARMOR_MODE", Synergy = "ELECTRIC_MODE";

    extension(RobotConfig robot)
    {
        /// <summary>The materials of the armour.</summary>
        public List<Material> m_objMaterialList => robot.Torso?.Get<Model>()?.Materials ?? [];

        /// <summary>A secret robot is shown as a silhouette.</summary>
        public void HideSurface() => robot.m_objMaterialList.ForEach(material => material.Pictures["_MainTex"] = Blank);

        public void EnableShield() => robot.m_objMaterialList.ForEach(material => material.Switch(Shield, true));
        public void DisableShield() => robot.m_objMaterialList.ForEach(material => material.Switch(Shield, false));
        public void EnableSynergyVFX() => robot.m_objMaterialList.ForEach(material => material.Switch(Synergy, true));
    }
}
