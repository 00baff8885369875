namespace Clankdown.Rules;

/// <summary>Which tag-in of a robot this is.</summary>
public enum AI_TagMode
{
    NONE,
    TAG_1,
    TAG_2,
    TAG_3,
}
