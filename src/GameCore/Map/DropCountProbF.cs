/*
 * Pairs a possible drop count with its chance inside a DropGroup.
 */
namespace GameCore.MapGameCore;

public record struct DropCountProbF(uint uNum, float fProb);
