Console.WriteLine("Zel");
