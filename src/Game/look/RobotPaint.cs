using System.Numerics;

namespace Clankdown.Game;

/// <content>What the robot's surfaces show.</content>
public abstract partial class RobotConfig
{
    /// <summary>The picture of a surface that shows nothing.</summary>
    public const string Blank = "Atlases/dummy";

    const string Plain = "NORMAL_MODE";
    const string Shield = "ARMOR_MODE";
    const string Synergy = "ELECTRIC_MODE";
    const string Probes = "LIGHT_PROBES";
    const string GlowMaterial = "_glow_mat";

    public List<Material> m_objMaterialList = [];
    public List<Material> m_objWeaponMaterialList = [];

    /// <summary>The armour shows a shield or a synergy.</summary>
    public bool m_bIsshieldEnable;

    protected IEnumerable<Material> Materials => Torso?.All<Model>(off: true).SelectMany(model => model.Materials) ?? [];

    public void GetMaterialPointersForArmorMode()
    {
        m_objMaterialList.Clear();
        m_objMaterialList.AddRange(Materials.Where(material => material.Name.Contains(Robot + "_mat", StringComparison.Ordinal)));
    }

    /// <summary>A robot that is not to be known yet stands there as an outline.</summary>
    public void HideSurface()
    {
        foreach (Material material in m_objMaterialList)
        {
            material.Pictures["_MainTex"] = Blank;
            material.Values["_ReflectionMultiplier"] = default;
        }
    }

    public void EnableShield()
    {
        if (Show(Shield))
            m_bIsshieldEnable = true;
    }

    public void EnableSynergyVFX()
    {
        if (Show(Synergy))
            m_bIsshieldEnable = true;
    }

    /// <summary>Back to what the robot wears without a shield.</summary>
    public void DisableShield()
    {
        if (!m_bIsshieldEnable)
            return;

        StatsData stats = StatsData.Instance;
        bool hasSynergy = robotType == (int)ePlayerType.USER_ROBOT ? stats.m_IsPlayerTeamSynergised : stats.m_IsOppTeamSynergised;
        if (Show(hasSynergy ? Synergy : Plain))
            m_bIsshieldEnable = false;
    }

    /// <summary>How far the weapons have come into being, 0 to 1.</summary>
    public void UpdateWeaponDesolvedValue(float amount)
    {
        foreach (Material material in m_objWeaponMaterialList)
            material.Values["_DissolveAmount"] = new Vector4(amount);
    }

    /// <summary>Lets the armour mirror a place. The flag would share the pictures with other robots; each has its own here.</summary>
    public void AttachCubMapto3DRobot(string cubeMap, string blurredCubeMap, bool shared = false)
    {
        foreach (Material material in Materials)
            if (material.Name.Contains(Robot, StringComparison.OrdinalIgnoreCase) && !material.Name.Contains(GlowMaterial, StringComparison.Ordinal))
            {
                material.Pictures["_Cube"] = blurredCubeMap;
                material.Pictures["_CubePlain"] = cubeMap;
            }
    }

    public void SetRobotLightProbes(Node? model, bool enable)
    {
        foreach (Material material in model?.All<Model>(off: true).SelectMany(part => part.Materials) ?? [])
            material.Switch(Probes, enable);
    }

    protected void LoadCubeMaps(string place)
    {
        if (!Globals.gIsLDBuild)
            AttachCubMapto3DRobot("arena_cubemaps/" + place, $"arena_cubemaps/{place}_Blurred");
        SetRobotLightProbes(Torso, !Globals.gIsLDBuild || !Globals.NextLeveltoLoad.EndsWith("_LD", StringComparison.Ordinal));
    }

    /// <summary>False when there is no armour to show it on.</summary>
    bool Show(string mode)
    {
        foreach (Material material in m_objMaterialList)
        {
            material.Switch(Plain, mode == Plain);
            material.Switch(Shield, mode == Shield);
            material.Switch(Synergy, mode == Synergy);
        }
        return m_objMaterialList.Count > 0;
    }
}
