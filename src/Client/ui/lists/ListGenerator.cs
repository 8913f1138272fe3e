using System.Collections;

namespace Zel;

/// <summary>The generator of a <see cref="ScrollList"/>, which can also be built one row a frame.</summary>
public abstract class ListGenerator(bool callSelected = false) : ListGeneratorBase<ScrollList>(callSelected)
{
    /// <summary>
    /// Rebuilds the list one row a frame. A screen that raised the busy mark before need not lower it: that happens here when
    /// all rows stand, and also when the work breaks off.
    /// </summary>
    public IEnumerator IEnumSetupList()
    {
        try
        {
            var count = Begin();
            for (var i = 0; i < count; i++)
            {
                AddRow();
                yield return null;
            }
            if (count > 0) SetSelectedItem(GetSelectIndex());
        }
        finally
        {
            if (DialogManager.IsExistInstance && DialogManager.Instance.IsNetworkAccess) DialogManager.Instance.SubNetworkAccess();
        }
        yield return null;
    }
}
