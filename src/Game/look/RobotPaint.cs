namespace Clankdown.Game;

/// <summary>Changes a robot's materials, to show a shield, its team's synergy, or reflections of the arena.</summary>
public static class RobotPaint
{
    /// <summary>A texture that shows nothing.</summary>
    public const string Blank = "Atlases/dummy";

    const string Plain = "NORMAL_MODE", Shield = "ARMOR_MODE", Synergy = "ELECTRIC_MODE";
    const string Probes = "LIGHT_PROBES";
    const string GlowMaterial = "_glow_mat";
    const string SpecialTrail = "weapon_special_trail";

    extension(RobotConfig robot)
    {
        /// <summary>The materials of the armour, once the robot is dressed.</summary>
        public List<Material> m_objMaterialList => robot.Torso?.Get<Surfaces>()?.Armour ?? [];

        /// <summary>The coloured lights of blows, one for each side of the ring.</summary>
        public Light? Player_effect_light => robot.Torso?.Search("effect_light_player")?.Get<Light>();

        public Light? Opponent_effect_light => robot.Torso?.Search("effect_light_opponent")?.Get<Light>();

        /// <summary>Trails that its weapons leave in specials.</summary>
        public List<Node> SpecialMove_Weapon_trail =>
            [.. robot.Torso?.All<Trail>(off: true).Select(trail => trail.Node).Where(node => node.Name == SpecialTrail) ?? []];

        /// <summary>Whether the armour shows a shield or a synergy.</summary>
        public bool m_bIsshieldEnable => robot.m_objMaterialList.Exists(material => material.Keywords.Contains(Shield) || material.Keywords.Contains(Synergy));

        /// <summary>Prepares the robot before it is visible: its armour reflects the arena, and the effects of blows and specials are switched off.</summary>
        public void Dress(string place)
        {
            robot.Torso?.Add<Surfaces>();
            robot.GetMaterialPointersForArmorMode();
            robot.AttachCubMapto3DRobot("arena_cubemaps/" + place, $"arena_cubemaps/{place}_Blurred");
            robot.SetRobotLightProbes(robot.Torso, true);
            robot.Player_effect_light?.Enabled = false;
            robot.Opponent_effect_light?.Enabled = false;
            robot.SpecialMove_Weapon_trail.ForEach(trail => trail.On = false);
        }

        /// <summary>Finds the materials of the armour.</summary>
        public void GetMaterialPointersForArmorMode() => robot.Torso?.Get<Surfaces>()?.Armour = Materials(robot, "_mat");

        /// <summary>A secret robot is shown as a silhouette.</summary>
        public void HideSurface()
        {
            foreach (Material material in robot.m_objMaterialList)
            {
                material.Pictures["_MainTex"] = Blank;
                material.Values["_ReflectionMultiplier"] = default;
            }
        }

        public void EnableShield() => Show(robot, Shield);

        /// <summary>The armour shows the team's synergy, also after a shield.</summary>
        public void EnableSynergyVFX()
        {
            robot.Torso?.Get<Surfaces>()?.HasSynergy = true;
            Show(robot, Synergy);
        }

        /// <summary>Restores the armour without a shield.</summary>
        public void DisableShield()
        {
            if (robot.m_bIsshieldEnable)
                Show(robot, robot.Torso?.Get<Surfaces>()?.HasSynergy == true ? Synergy : Plain);
        }

        /// <summary>Lets the armour reflect an arena.</summary>
        public void AttachCubMapto3DRobot(string cubeMap, string blurredCubeMap)
        {
            string name = robot.m_objRobotInfo.m_strRobotName;
            foreach (Material material in Materials(robot.Torso))
                if (material.Name.Contains(name, StringComparison.OrdinalIgnoreCase) && !material.Name.Contains(GlowMaterial, StringComparison.Ordinal))
                {
                    material.Pictures["_Cube"] = blurredCubeMap;
                    material.Pictures["_CubePlain"] = cubeMap;
                }
        }

        public void SetRobotLightProbes(Node? model, bool enable)
        {
            foreach (Material material in Materials(model))
                material.Switch(Probes, enable);
        }
    }

    static void Show(RobotConfig robot, string mode)
    {
        foreach (Material material in robot.m_objMaterialList)
            foreach (string known in (ReadOnlySpan<string>)[Plain, Shield, Synergy])
                material.Switch(known, known == mode);
    }

    internal static List<Material> Materials(RobotConfig robot, string kind) =>
        [.. Materials(robot.Torso).Where(material => material.Name.Contains(robot.m_objRobotInfo.m_strRobotName + kind, StringComparison.Ordinal))];

    static IEnumerable<Material> Materials(Node? model) => model?.All<Model>(off: true).SelectMany(part => part.Materials) ?? [];

    /// <summary>The materials of the armour, and whether they show a synergy when there is no shield.</summary>
    sealed class Surfaces : Component
    {
        public List<Material> Armour = [];
        public bool HasSynergy;
    }
}
