/*
 * Gives the terms of use as section texts in table order.
 */
namespace Zel;

public class UseAgreementDataManager() : ManagerBase<UseAgreementDataManager, UseAgreementData>("use_agreement")
{
    public static List<string> GetStrList() => [.. AllData.Select(section => section.jp)];
}
