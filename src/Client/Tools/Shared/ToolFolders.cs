/*
 * Pairs each folder with the test that tells whether a text there can be read without loss;
 * ToolFolder applies it before a save may replace a file that is not empty.
 */
using Assets.Modules.Battle;
using Assets.Modules.Dialog;

namespace Vyr.Tools;

/// <summary>The files that designers make with the tools.</summary>
public static class ToolFolders
{
    public static readonly ToolFolder Maps = new(Constants.BATTLEVYR_PATH, text => BattleMapFile.TryRead(text, new BattleMap(), out _));

    public static readonly ToolFolder Stages = new(Constants.STAGEINFOVYR_PATH, text => !StageLayout.FromFileText(text).IsDamaged);

    public static readonly ToolFolder Talks = new(Constants.DIALOGVYR_PATH, DialogScript.IsWhole);
}
