namespace Clankdown.Compatibility;

/// <summary>The achievements of older games, which had only numbers.</summary>
public enum eAchievement
{
    Achievement0, Achievement1, Achievement2, Achievement3, Achievement4, Achievement5, Achievement6, Achievement7, Achievement8, Achievement9,
    Achievement10, Achievement11, Achievement12, Achievement13, Achievement14, Achievement15, Achievement16, Achievement17, Achievement18, Achievement19,
    Achievement20, Achievement21, Achievement22, Achievement23, Achievement24, Achievement25, Achievement26, Achievement27, Achievement28, Achievement29,
    Achievement30, Achievement31, Achievement32, Achievement33, Achievement34, Achievement35, Achievement36, Achievement37, Achievement38, Achievement39,
    Achievement40, Achievement41, Achievement42, Achievement43, Achievement44, Achievement45, Achievement46, Achievement47, Achievement48, Achievement49,
    Achievement50, Achievement51, Achievement52, Achievement53, Achievement54, Achievement55, Achievement56, Achievement57,
}
