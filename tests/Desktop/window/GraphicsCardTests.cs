/*
 * Checks that GraphicsCard.IsNamed knows software renderers by their names, in capitals or not and
 * also inside brackets. A name in brackets behind "D3D12" decides the answer, and an empty name
 * counts as a card.
 */
using Zel.Desktop;

namespace Zel.Tests;

public class GraphicsCardTests
{
    [Theory]
    [InlineData("NVIDIA GeForce GTX 1650/PCIe/SSE2", true)]
    [InlineData("Intel(R) UHD Graphics 620", true)]
    [InlineData("D3D12 (AMD Radeon(TM) Graphics)", true)]
    [InlineData("", true)]
    [InlineData("llvmpipe (LLVM 15.0.6, 256 bits)", false)]
    [InlineData("virgl (LLVMPIPE (LLVM 17.0.6, 256 bits))", false)]
    [InlineData("D3D12 (Microsoft Basic Render Driver)", false)]
    [InlineData("Google SwiftShader", false)]
    [InlineData("GDI Generic", false)]
    public void A_name_tells_a_card_from_a_program_that_draws(string renderer, bool isCard) =>
        Assert.Equal(isCard, GraphicsCard.IsNamed(renderer));
}
