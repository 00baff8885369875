/*
 * Numbers robot grades from bronze at 0, the default of StructRobotBasicInfo.cardType.
 */
namespace Clankdown.Rules;

/// <summary>A robot's grade.</summary>
public enum eRobotCardTypes
{
    none = -1,
    bronze,
    silver,
    gold,
    any,
    MaxType,
}
