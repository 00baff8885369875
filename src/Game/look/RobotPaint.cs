namespace Clankdown.Game;

/// <summary>Changes a robot's materials, to show a shield or its team's synergy.</summary>
public static class RobotPaint
{
    /// <summary>A texture that shows nothing.</summary>
    public const string Blank = "Atlases/dummy";

    const string Plain = "NORMAL_MODE", Shield = "ARMOR_MODE", Synergy = "ELECTRIC_MODE";

    extension(RobotConfig robot)
    {
        /// <summary>The materials of the armour.</summary>
        public List<Material> m_objMaterialList => robot.Torso?.Get<Model>()?.Materials ?? [];

        /// <summary>Whether the armour shows a shield or a synergy.</summary>
        public bool m_bIsshieldEnable => robot.m_objMaterialList.Exists(material => material.Keywords.Contains(Shield) || material.Keywords.Contains(Synergy));

        /// <summary>A secret robot is shown as a silhouette.</summary>
        public void HideSurface() => robot.m_objMaterialList.ForEach(material => material.Pictures["_MainTex"] = Blank);

        public void EnableShield() => Show(robot, Shield);

        /// <summary>The armour shows the team's synergy, also after a shield.</summary>
        public void EnableSynergyVFX()
        {
            robot.Torso?.GetOrAdd<InSynergy>();
            Show(robot, Synergy);
        }

        /// <summary>Restores the armour without a shield.</summary>
        public void DisableShield()
        {
            if (robot.m_bIsshieldEnable)
                Show(robot, robot.Torso?.Get<InSynergy>() == null ? Plain : Synergy);
        }
    }

    static void Show(RobotConfig robot, string mode)
    {
        foreach (Material material in robot.m_objMaterialList)
            foreach (string known in (ReadOnlySpan<string>)[Plain, Shield, Synergy])
                material.Switch(known, known == mode);
    }

    /// <summary>Marks a robot whose team has a synergy.</summary>
    sealed class InSynergy : Component;
}
