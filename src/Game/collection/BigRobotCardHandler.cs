namespace Clankdown.Game;

/// <summary>A robot's card with room for everything.</summary>
public sealed partial class BigRobotCardHandler : Component
{
    /// <summary>The text of a level-up; it grows in.</summary>
    public TweenScale? levelUpTextTween;

    /// <summary>The label of the level; it grows in too.</summary>
    public Node? level;

    public void SetCard(Node card, PlayerRobotCardInfo info, eCardType cardType)
    {
        levelUpTextTween = Utility.FindTransform(card, "LevelUpText")?.Get<TweenScale>();
        level = Utility.FindTransform(card, "level");
    }

    public void SetCard(Node card) { }

    /// <summary>Makes the sparks of a level-up ready; i: its place on the result screen.</summary>
    public void LoadVFX(int i) { }

    public void PlayLevelUpAnimation() { }
    public void PlayLevelUpBgAnim() { }
    public void PlayLavelUpTextAnim() { }
    public void PlayLevelUpVFX() { }
    public void UpdateLevelUpText(int levelNo) { }
    public void UpdateStatsOnLevelUp(int levelNo, float armor, float power) { }
    public void PlayStatsCounter(float armor_old, float power_old, float armor_new, float power_new) { }
    public void SkipWinScreenAnimations() { }
}
