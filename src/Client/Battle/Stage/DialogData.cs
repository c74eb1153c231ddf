/*
 * Carries one stage id, which is 0 until set.
 */
namespace Assets.Modules.Battle;

public class DialogData
{
    public uint StageId;
}
