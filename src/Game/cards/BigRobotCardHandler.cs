namespace Clankdown.Game;

/// <summary>The large card of a robot, on its workbench and after a fight. It can show a rise in level and in rank; its screen says when.</summary>
public sealed class BigRobotCardHandler : RobotCardHandler
{
    const float BlastDelay = 1.2f;

    /// <summary>The banner, and the text that grows on it.</summary>
    public TweenScale levelUp => Node.Find<TweenScale>("LevelUp");
    public TweenScale levelUpTextTween => Node.Find<TweenScale>("LevelUpText");

    /// <summary>Two flashes, one after the other.</summary>
    public TweenScale sprite_anim_1 => Node.Find<TweenScale>("sprite_anim_1");
    public TweenScale sprite_anim_2 => Node.Find<TweenScale>("sprite_anim_2");

    public Node LevelUp_anim => Node["LevelUp_anim"];
    public Node vfx_holder => Node["vfx_holder"];
    public Node stats_bg => Node["stats_bg"];
    public Node rank_up_animation => Node["rank_up_animation"];
    public Sprite rank_up_icon_anim => Node.Find<Sprite>("rank_up_icon_anim");
    public Label rank_up_value_anim => Node.Find<Label>("rank_up_value_anim");
    public Node rankup_vfx_holder => Node["rankup_vfx_holder"];

    public void SetPromoteValue(int value) => promotion_value.Text = $"{value}";

    protected override void OnCreate()
    {
        base.OnCreate();
        sprite_anim_1.Finished += OnSprite1Finished;
        sprite_anim_2.Finished += OnSprite2Finished;
        rank_up_icon_anim.Node.Own<TweenScale>().Finished += OnRankUpAnimFinished;
    }


    // the animation of a level-up: a banner, sparks, and numbers that count up

    /// <summary>Prepares the sparks of a level-up.</summary>
    public void LoadVFX() => Load("screens/parts/levelup_vfx", vfx_holder);

    public void PlayLevelUpVFX() => Restart(vfx_holder);

    public void PlayLevelUpAnimation()
    {
        levelUp.Node.Replay();
        levelUpTextTween.Node.Replay();
        MenuSounds.Play(eSoundName.X5_sfx_level_up);
    }

    public void PlayLevelUpBgAnim()
    {
        LevelUp_anim.Replay();
        sprite_anim_1.Node.Replay();
    }

    public void PlayLavelUpTextAnim() => level.Node.Replay();

    public void UpdateLevelUpText(int levelNo) => level.Text = $"{levelNo}";

    /// <summary>Counts up from the old values to the new ones.</summary>
    public void PlayStatsCounter(float armor_old, float power_old, float armor_new, float power_new)
    {
        Count(damage_value, power_old, power_new);
        Count(health_value, armor_old, armor_new);
        stats_bg.Replay();
    }

    public void UpdateStatsOnLevelUp(int levelNo, float armor, float power)
    {
        UpdateLevelUpText(levelNo);
        ShowStrength(new(armor, power));
    }

    public void SkipWinScreenAnimations()
    {
        foreach (Node part in (ReadOnlySpan<Node>)[levelUp.Node, levelUpTextTween.Node, LevelUp_anim, vfx_holder, sprite_anim_1.Node, sprite_anim_2.Node])
            part.On = false;
    }

    void OnSprite1Finished()
    {
        sprite_anim_1.Node.On = false;
        sprite_anim_2.Node.Replay();
    }

    void OnSprite2Finished() => sprite_anim_2.Node.On = false;

    static void Count(Label value, float from, float to)
    {
        TweenCounter counter = value.Node.Own<TweenCounter>();
        (counter.from, counter.to) = ((int)from, (int)to);
        value.Node.Replay();
    }

    /// <summary>Restarts an effect that is already playing.</summary>
    static void Restart(Node effect)
    {
        effect.On = false;
        effect.On = true;
    }

    /// <summary>Puts an effect into its holder, which stays hidden until it is needed.</summary>
    static void Load(string effect, Node holder)
    {
        Content.MakePart(effect, holder);
        holder.On = false;
    }


    // the animation of a promotion: the badge drops into place with its new number

    public void LoadRankUpVFX() => Load($"screens/parts/rankup_vfx_{m_PlayerRobotCardInfo!.RobotCardType}", rankup_vfx_holder);

    public void PlayRankUpVFX()
    {
        Restart(rankup_vfx_holder);
        MenuSounds.Play(eSoundName.X5_sfx_card_active);
        After(BlastDelay, () => MenuSounds.Play(eSoundName.X5_sfx_collect_button));
    }

    public void PlayRankUpAnim()
    {
        rank_up_animation.On = true;
        promotion_value.Node.On = false;
        rank_up_icon_anim.Name = promotion_icon.Name;
        rank_up_value_anim.Text = $"{(int)m_PlayerRobotCardInfo!.RobotRank}";
    }

    public void OnRankUpAnimFinished()
    {
        rank_up_animation.On = false;
        promotion_value.Node.On = true;
        SetPromoteValue((int)m_PlayerRobotCardInfo!.RobotRank);
        PlayRankUpVFX();
    }
}
