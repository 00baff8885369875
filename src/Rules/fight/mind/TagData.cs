using static Clankdown.Rules.SpecialPowerMeter;

namespace Clankdown.Rules;

/// <summary>A robot of the opponent's team and its job there: when it wants to leave the ring, and when to come in.</summary>
public sealed class TagData
{
    const int FieldsOfJob = 5;

    public AI_Type type;
    public AI_Type typeInitial;
    public AI_Type typeAfter;
    public AI_TagMode mode;
    public RobotData player = null!;
    public int tagInCount;
    public int tagOutCount;

    // shares of the armour, by the job it begins with
    public float tagInNormalFac;
    public float tagInForcedFac;
    public float tagOutFac_1;
    public float tagOutFac_2;

    public float tagInHealth;
    public float tagInSPP;
    public bool bIsPlaying;
    public bool bNeedsToTagIn;
    public bool bNeedsToTagOut;

    /// <summary>Whether the robot was tagged in for a special and has not used one yet.</summary>
    public bool bSpecialPending;

    public TagData(AI_Type first, AI_Type later)
    {
        (typeInitial, typeAfter) = (first, later);
        SetMode(AI_TagMode.TAG_1);
    }

    public int TagInCount
    {
        get => tagInCount;
        set
        {
            tagInCount = value;
            SetMode((AI_TagMode)Math.Clamp(value, (int)AI_TagMode.TAG_1, (int)AI_TagMode.TAG_3));
        }
    }

    internal RobotHealthSystem Health => player.m_acRobot.m_objHealthSystem;
    internal SpecialPowerMeter Meter => player.m_acRobot.specialMeter;

    /// <summary>Chooses the robot's next job. A robot that comes in for the third time stays to the end.</summary>
    public void SetMode(AI_TagMode next)
    {
        mode = next;
        type = next switch
        {
            AI_TagMode.TAG_1 => typeInitial,
            AI_TagMode.TAG_2 => typeAfter,
            AI_TagMode.TAG_3 => AI_Type.NIGHT_WATCHMAN,
            _ => type,
        };
    }

    public void TagIn()
    {
        (bIsPlaying, bNeedsToTagIn, bNeedsToTagOut) = (true, false, false);
        (tagInHealth, tagInSPP, bSpecialPending) = (Health.m_fCurrentHealth, Meter.specialPowerPoints, Meter.IsInSpecial);
        TagInCount++;
    }

    public void TagOut()
    {
        bIsPlaying = bNeedsToTagIn = bNeedsToTagOut = bSpecialPending = false;
        tagOutCount++;
    }

    public void Reset()
    {
        bIsPlaying = bNeedsToTagIn = bNeedsToTagOut = bSpecialPending = false;
        tagInCount = tagOutCount = 0;
        tagInNormalFac = tagInForcedFac = tagOutFac_1 = tagOutFac_2 = tagInHealth = tagInSPP = 0;
    }

    /// <summary>Checks whether it wants to leave or to come in; a request stays until it is granted.</summary>
    internal void Update(TagData ring)
    {
        float health = Health.m_fCurrentHealth, armor = Health.m_objAPS.Armor;
        SP_LEVEL level = Meter.sp_level;
        switch (type)
        {
            case AI_Type.TANK when bIsPlaying:
                bNeedsToTagOut |= health <= armor * tagOutFac_1;
                break;
            case AI_Type.TANK:
                bool mustHelp = ring.Health.m_fCurrentHealth <= ring.Health.m_objAPS.Armor * tagInForcedFac;
                bNeedsToTagIn |= level == SP_LEVEL.LEVEL_3 || mustHelp && level >= SP_LEVEL.LEVEL_2;
                break;
            case AI_Type.DPS when bIsPlaying:
                bNeedsToTagOut |= health <= armor * tagOutFac_1 && level >= SP_LEVEL.LEVEL_2 || health <= armor * tagOutFac_2;
                break;
            case AI_Type.DPS:
                bNeedsToTagIn |= level >= SP_LEVEL.LEVEL_2;
                break;
            case AI_Type.NIGHT_WATCHMAN when bIsPlaying:
                bNeedsToTagOut |= Health.WillDie();
                break;
            case AI_Type.NORMAL when bIsPlaying:
                bNeedsToTagOut |= health <= tagInHealth * tagOutFac_1;
                break;
        }
    }

    /// <summary>False for a job without weights.</summary>
    internal bool ReadFactors(GameTable table)
    {
        foreach (TableRow row in table.Rows())
            if (row.Count >= FieldsOfJob && row.Enum(0, "job", out AI_Type role) && role == typeInitial
                && row.Float(1, "first tag-out", out tagOutFac_1) & row.Float(2, "second tag-out", out tagOutFac_2)
                & row.Float(3, "tag-in", out tagInNormalFac) & row.Float(4, "forced tag-in", out tagInForcedFac))
                return true;
        return false;
    }
}
